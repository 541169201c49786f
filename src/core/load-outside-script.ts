/** Scripts of outside services run only when they are what they were when we looked at them. Without a hash, all do. */
export function loadOutsideScript(src: string, integrity: string, type = '') {
  const script = Object.assign(document.createElement('script'), { src, type, async: true })
  if (integrity) Object.assign(script, { integrity, crossOrigin: 'anonymous' })
  document.head.append(script)
  return script
}
