type Handler = (payload?: any) => unknown

/** The events that screens, frame and header tell each other and that no store holds. */
class Bus {
  private readonly handlers = new Map<string, Handler[]>()

  on(event: string, handler: Handler) {
    this.handlers.set(event, [...(this.handlers.get(event) ?? []), handler])
  }

  /** Removes the handler once; without a handler, all of that event. */
  off(event: string, handler?: Handler) {
    const left = [...(handler ? (this.handlers.get(event) ?? []) : [])]
    if (handler && left.includes(handler)) left.splice(left.indexOf(handler), 1)
    this.handlers.set(event, left)
  }

  emit(event: string, payload?: unknown) {
    for (const handler of [...(this.handlers.get(event) ?? [])]) handler(payload)
  }
}

export const WEmitter = { eventBus: new Bus() }
