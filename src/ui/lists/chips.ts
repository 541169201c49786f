/** For a tap on a row of chips. Scrolls the row if its edge hides a part of the tapped chip. */
export const showWholeChip = ({ target }: Event) =>
  (target as Element).closest('button')?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'nearest' })

/**
 * For a row of chips. If some of them are hidden, sets the gaps so that the edge cuts a chip in half: then users see that
 * there are more.
 */
export function cutOneChip(row: HTMLElement) {
  row.style.gap = ''
  if (row.scrollWidth <= row.clientWidth) return
  let left = Number.parseFloat(getComputedStyle(row).paddingLeft)
  for (const [i, { offsetWidth: width }] of ([...row.children] as HTMLElement[]).entries()) {
    const gap = (row.clientWidth - left - width / 2) / i
    if (i && gap > -2) row.style.gap = `${Math.max(0, gap)}px`
    left += width
  }
}
