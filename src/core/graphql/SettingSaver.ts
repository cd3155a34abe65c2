import { debounce } from 'es-toolkit'
import {
  applyOptimisticMutation,
  type Disposable,
  type Environment,
  type MutationParameters,
} from 'relay-runtime'
import { TimeMs } from '../time/TimeMs'
import { DEFAULT_DISPLAY_ERROR, type GraphQLError } from './graphQLErrors'
import { type MutateConfig, mutate } from './mutate'

const PAUSE_MS = TimeMs.SECOND

/** Called when a choice was not saved. `hasGoneBack` is false when a newer choice shows instead of the old value. */
type OnRefused = (error: GraphQLError, hasGoneBack: boolean) => void

interface Choice {
  send: () => Promise<unknown>
  /** The optimistic update that shows the choice until it is sent. Then the mutation brings its own. */
  shown: Disposable
  onRefused: OnRefused
}

/** The savers of each session, by the mutation module of their setting and by what is set there. */
const saversOf = new WeakMap<Environment, Map<object, Map<string, SettingSaver>>>()

/**
 * Saves one setting, a second after the last change. What was chosen shows at once, wherever the setting is drawn.
 * Choices are sent one after the other, so the backend keeps the last one however late it answers.
 */
export class SettingSaver {
  /**
   * Gives the same saver to every screen that changes the setting, also when somebody leaves and comes back. Where
   * several things have the setting, such as channels, each has a saver of its own.
   */
  static of(environment: Environment, setting: object, thingId = ''): SettingSaver {
    const ofSession = saversOf.get(environment) ?? new Map<object, Map<string, SettingSaver>>()
    saversOf.set(environment, ofSession)
    const ofSetting = ofSession.get(setting) ?? new Map<string, SettingSaver>()
    ofSession.set(setting, ofSetting)
    const saver = ofSetting.get(thingId) ?? new SettingSaver(environment)
    ofSetting.set(thingId, saver)
    return saver
  }

  /** The latest choice, until it is sent. */
  private waiting?: Choice
  private sending = Promise.resolve()
  private isSending = false

  private constructor(private readonly environment: Environment) {}

  choose<Mutation extends MutationParameters>(config: MutateConfig<Mutation>, onRefused: OnRefused): void {
    const { environment, waiting } = this
    const { mutation, variables, optimisticResponse } = config
    const shown = applyOptimisticMutation(environment, { mutation, variables, optimisticResponse })
    // Browsers cancel requests without `keepalive` when the page closes.
    const httpOptions = { keepalive: true }
    const send = () => mutate(environment, { ...config, httpOptions, rejectWith: 'error' })
    this.waiting = { send, shown, onRefused }
    waiting?.shown.dispose()
    document.addEventListener('visibilitychange', this.saveOnLeaving)
    this.saveSoon()
  }

  /** Call it when somebody leaves the screen. */
  readonly saveNow = (): void => this.saveSoon.flush()

  /**
   * A hidden app may end without any further event. So what waits for the answer to an earlier choice is sent now, too.
   * The queue then sends it again, as only that keeps the order.
   */
  private readonly saveOnLeaving = (): void => {
    this.saveNow()
    if (document.hidden && this.isSending) this.waiting?.send().catch(() => {})
  }

  private readonly saveSoon = debounce(() => {
    this.sending = this.sending.then(() => this.save())
  }, PAUSE_MS)

  private async save(): Promise<void> {
    if (!this.waiting) return
    const { send, shown, onRefused } = this.waiting
    this.waiting = undefined
    document.removeEventListener('visibilitychange', this.saveOnLeaving)
    this.isSending = true
    try {
      const answer = send()
      shown.dispose()
      const payload = (await answer) as { success?: boolean } | null
      if (!payload || payload.success === false) throw DEFAULT_DISPLAY_ERROR
    } catch (error) {
      onRefused(error as GraphQLError, !this.waiting)
    } finally {
      this.isSending = false
    }
  }
}
