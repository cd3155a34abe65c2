import type { Capacitor as CapacitorRuntime } from '@capacitor/core'
import { answerAs, overBridge } from '../arrangedAnswer'
import type { Phone, Watch } from './Phone'
import { type PhoneEvents, QUEUED_EVENTS } from './PhoneEvents'
import { PLUGINS, type SimulatedMethod, type SimulatedPlugin } from './plugins'

/** Something that the app has asked of the phone. */
export interface SimulatedCall {
  method: SimulatedMethod
  options: Record<string, unknown>
}

type Callback = (data: unknown, error?: unknown) => void
type Methods = Record<string, ((options: object) => unknown) | Watch<object>>

const LISTENER_METHODS = [
  { name: 'addListener', rtype: 'callback' },
  { name: 'removeListener' },
  { name: 'removeAllListeners', rtype: 'promise' },
]

const toHeader = (name: string, methods: Methods) => ({
  name,
  methods: [
    ...Object.entries(methods).map(([method, run]) => ({
      name: method,
      rtype: typeof run === 'function' ? 'promise' : 'callback',
    })),
    ...LISTENER_METHODS,
  ],
})

/** Simulates what the native part of the app adds to the page for the phone runtime, and answers its calls. */
export class NativeBridge {
  readonly calls: SimulatedCall[] = []
  private readonly listeners = new Map<string, { event: string; callback: Callback }>()
  private readonly plugins = new Map<string, Methods>()
  private runtime!: typeof CapacitorRuntime
  /** Background tasks keep their ids when the page reloads, so the next page begins with others. */
  private lastId = Math.floor(Math.random() * 2 ** 27)

  constructor(
    private readonly phone: Phone,
    private readonly afterCall: () => void,
  ) {}

  /** Takes its place in the window, where the phone runtime looks for it and completes `Capacitor`. */
  install(): void {
    const { window, platform, state } = this.phone
    for (const name of Object.keys(PLUGINS) as SimulatedPlugin[]) {
      if (!state.missingPlugins.includes(name)) this.plugins.set(name, PLUGINS[name](this.phone) as Methods)
    }
    const Capacitor = {
      PluginHeaders: [...this.plugins].map(([name, methods]) => toHeader(name, methods)),
      nativePromise: this.nativePromise,
      nativeCallback: this.nativeCallback,
      convertFileSrc: (path: string) =>
        path.replace(/^file:\/\//, `${window.location.origin}/_capacitor_file_`),
    }
    this.runtime = Capacitor as never
    const bridge = { postMessage: () => {} }
    const mark =
      platform === 'android' ? { androidBridge: bridge } : { webkit: { messageHandlers: { bridge } } }
    Object.assign(window, { Capacitor, ...mark })
  }

  uninstall(): void {
    for (const name of ['Capacitor', 'androidBridge', 'webkit']) {
      Reflect.deleteProperty(this.phone.window, name)
    }
  }

  get listenedEvents(): string[] {
    return [...this.listeners.values()].map(({ event }) => event)
  }

  emit<Event extends keyof PhoneEvents>(event: Event, data: PhoneEvents[Event]): void {
    const listeners = [...this.listeners.values()].filter((listener) => listener.event === event)
    for (const { callback } of listeners) callback(overBridge(data))
    if (!listeners.length && QUEUED_EVENTS.has(event)) this.phone.state.waitingEvents.push({ event, data })
  }

  private readonly nativePromise = async (plugin: string, name: string, options?: object) => {
    if (name === 'removeAllListeners') return this.removeListeners(plugin)
    const run = this.plugins.get(plugin)![name] as (options: object) => unknown
    const call = this.record(plugin, name, options)
    return this.answer(call.method, () => run(call.options))
  }

  private readonly nativeCallback = (
    plugin: string,
    name: string,
    options: { eventName?: string; callbackId?: string } = {},
    callback: Callback = () => {},
  ): string => {
    const id = `${plugin}-${++this.lastId}`
    if (name === 'removeListener') this.listeners.delete(options.callbackId!)
    else if (name === 'addListener') this.addListener(id, `${plugin}.${options.eventName}`, callback)
    else {
      const { watch } = this.plugins.get(plugin)![name] as Watch<object>
      const call = this.record(plugin, name, options)
      const report = (answer: () => unknown) =>
        this.answer(call.method, answer).then(callback, (error) => callback(null, error))
      watch(call.options, report, id)
    }
    return id
  }

  private addListener(id: string, event: string, callback: Callback) {
    this.listeners.set(id, { event, callback })
    const { state } = this.phone
    const missed = state.waitingEvents.filter((waiting) => waiting.event === event)
    if (!missed.length) return
    state.waitingEvents = state.waitingEvents.filter((waiting) => waiting.event !== event)
    this.afterCall()
    for (const { data } of missed) queueMicrotask(() => callback(overBridge(data)))
  }

  private removeListeners(plugin: string) {
    for (const [id, { event }] of this.listeners) {
      if (event.startsWith(`${plugin}.`)) this.listeners.delete(id)
    }
  }

  private record(plugin: string, name: string, options: object = {}): SimulatedCall {
    const call = {
      method: `${plugin}.${name}` as SimulatedMethod,
      options: overBridge(options) as SimulatedCall['options'],
    }
    this.calls.push(call)
    return call
  }

  private async answer(method: SimulatedMethod, usual: () => unknown) {
    try {
      return overBridge(await answerAs(this.phone.state.answers[method], usual))
    } catch (error) {
      throw this.toException(error as Error & { code?: string })
    } finally {
      this.afterCall()
    }
  }

  /** Failures reach the app as the phone runtime's own exceptions. On iOS, they have the message under two names. */
  private toException({ message, code }: Error & { code?: string }) {
    const exception = new this.runtime.Exception(message, code as never)
    return this.phone.platform === 'ios' ? Object.assign(exception, { errorMessage: message }) : exception
  }
}
