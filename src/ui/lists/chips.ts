/** For a tap on a row of chips. Scrolls the row if its edge hides a part of the tapped chip. */
export const showWholeChip = ({ target }: Event) =>
  (target as Element).closest('button')?.scrollIntoView({ behavior: 'smooth', block: 'nearest', inline: 'nearest' })
