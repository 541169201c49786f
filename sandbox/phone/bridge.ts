/** The methods of each plugin. A method with a second parameter may call it several times, to send results. */
export type Plugins = Record<string, Record<string, (options: any, answer: Answer) => unknown>>
export type Answer = (data: unknown, error?: string) => void

const listeners = new Map<string, { event: string; callback: Answer }>()
const kept: { event: string; data: unknown }[] = []
let count = 0

const copy = (value: unknown) => (value === undefined ? undefined : JSON.parse(JSON.stringify(value)))

/** Installs the native side of the bridge. `before` runs before every method. If it fails, the method fails. */
export function installBridge(
  platform: 'ios' | 'android',
  plugins: Plugins,
  before: (plugin: string) => Promise<void>,
) {
  const PluginHeaders = Object.entries(plugins).map(([name, operations]) => ({
    name,
    methods: [
      ...Object.entries(operations).map(([name, run]) => ({ name, rtype: run.length > 1 ? 'callback' : 'promise' })),
      { name: 'removeAllListeners', rtype: 'promise' },
      { name: 'addListener', rtype: 'callback' },
      { name: 'removeListener', rtype: 'callback' },
    ],
  }))
  async function nativePromise(plugin: string, method: string, options: unknown) {
    if (method === 'removeAllListeners')
      return listeners.forEach((l, id) => l.event.startsWith(`${plugin}.`) && listeners.delete(id))
    try {
      await before(plugin)
      return copy(await plugins[plugin]![method]!(copy(options) ?? {}, () => {}))
    } catch (failure: any) {
      throw new (window as any).Capacitor.Exception(failure.message, failure.code) // plugins check for this class
    }
  }
  function nativeCallback(plugin: string, method: string, options: any, callback: Answer) {
    if (method === 'removeListener') return void listeners.delete(options.callbackId)
    const id = String(++count)
    if (method !== 'addListener') {
      const run = () => plugins[plugin]![method]!({ ...copy(options), callbackId: id }, callback)
      before(plugin)
        .then(run)
        .catch((failure) => callback(null, failure.message))
      return id
    }
    const event = `${plugin}.${options.eventName}`
    listeners.set(id, { event, callback })
    for (const early of kept.filter((k) => k.event === event)) {
      kept.splice(kept.indexOf(early), 1)
      setTimeout(callback, 0, early.data)
    }
    return id
  }
  Object.assign(window, { Capacitor: { PluginHeaders, nativePromise, nativeCallback } })
  Object.assign(window, platform === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} })
}

/** Sends an event such as 'App.pause'. With `keep`, it waits for the first listener, like a push that starts the app. */
export function emit(event: string, data: unknown = {}, keep = false) {
  const found = [...listeners.values()].filter((l) => l.event === event)
  if (!found.length && keep) kept.push({ event, data: copy(data) })
  for (const { callback } of found) callback(copy(data))
  return found.length > 0
}
