/** Loads a script of another company. With a hash in `integrity`, the browser runs it only if it has not changed. */
export function loadOutsideScript(src: string, integrity: string, type = '') {
  const script = Object.assign(document.createElement('script'), { src, type, async: true })
  if (integrity) Object.assign(script, { integrity, crossOrigin: 'anonymous' })
  document.head.append(script)
  return script
}
