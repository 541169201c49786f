// For tests that mount components: adds what they use and jsdom lacks.
Element.prototype.scrollIntoView = () => {}
Object.assign(document, { fonts: { ready: Promise.resolve() } })
globalThis.ResizeObserver = class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
