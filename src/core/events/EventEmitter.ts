// biome-ignore lint/suspicious/noExplicitAny: handlers of different events take different arguments
type Handler = (...args: any[]) => void

/** Handlers by event name. A handler is held once per event and called in the order of its registration. */
export class EventEmitter {
  private readonly handlers = new Map<string, Set<Handler>>()

  on(event: string, handler: Handler): void {
    const handlers = this.handlers.get(event) ?? new Set()
    this.handlers.set(event, handlers.add(handler))
  }

  off(event: string, handler: Handler): void {
    this.handlers.get(event)?.delete(handler)
  }

  /** If a handler throws, the dispatch ends and the caller gets the exception. */
  dispatch(event: string, ...args: unknown[]): void {
    for (const handler of this.handlers.get(event) ?? []) handler(...args)
  }

  /** Also ends a dispatch that is under way. */
  destroy(): void {
    for (const handlers of this.handlers.values()) handlers.clear()
  }
}
