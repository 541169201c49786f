export type Plugins = Record<string, Record<string, (options: any) => unknown>>
type Callback = (data: unknown) => void
const copy = (value: unknown) => (value === undefined ? undefined : JSON.parse(JSON.stringify(value)))

export function installBridge(platform: 'ios' | 'android', plugins: Plugins) {
  const listeners = new Map<string, { event: string; callback: Callback }>()
  const kept: { event: string; data: unknown }[] = []
  let count = 0
  const methods = (names: string[], rtype: string) => names.map((name) => ({ name, rtype }))
  const PluginHeaders = Object.entries(plugins).map(([name, operations]) => ({
    name,
    methods: [
      ...methods([...Object.keys(operations), 'removeAllListeners'], 'promise'),
      ...methods(['addListener', 'removeListener'], 'callback'),
    ],
  }))
  async function nativePromise(plugin: string, method: string, options: unknown) {
    if (method === 'removeAllListeners')
      return listeners.forEach((l, id) => l.event.startsWith(`${plugin}.`) && listeners.delete(id))
    try {
      return copy(await plugins[plugin]![method]!(copy(options) ?? {}))
    } catch (failure: any) {
      throw new (window as any).Capacitor.Exception(failure.message, failure.code) // plugins test for this class
    }
  }
  function nativeCallback(plugin: string, method: string, options: any, callback: Callback) {
    if (method === 'removeListener') return void listeners.delete(options.callbackId)
    const id = String(++count),
      event = `${plugin}.${options.eventName}`
    listeners.set(id, { event, callback })
    for (const early of kept.filter((k) => k.event === event)) {
      kept.splice(kept.indexOf(early), 1)
      setTimeout(callback, 0, early.data)
    }
    return id
  }
  Object.assign(window, { Capacitor: { PluginHeaders, nativePromise, nativeCallback } })
  Object.assign(window, platform === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} })
  /** Sends 'App.pause' and the like. `keep`: until the first listener, as a tapped push does that starts the app. */
  return function emit(event: string, data: unknown, keep = false) {
    const found = [...listeners.values()].filter((l) => l.event === event)
    if (!found.length && keep) kept.push({ event, data: copy(data) })
    for (const { callback } of found) callback(copy(data))
    return found.length > 0
  }
}
