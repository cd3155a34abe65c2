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

/** Hears why a choice was not saved, and whether the setting has gone back: a newer choice stays. */
type OnRefused = (error: GraphQLError, hasGoneBack: boolean) => void

interface Choice {
  send: () => Promise<unknown>
  /** Shows it until it is sent. From then on its mutation does. */
  shown: Disposable
  onRefused: OnRefused
}

/** Each session's, by what changes the setting. */
const saversOf = new WeakMap<Environment, Map<object, SettingSaver>>()

/**
 * Saves one setting, a second after the last change. What was chosen shows at once, wherever the setting is drawn.
 * Choices are sent one after the other, so the backend keeps the last one however late it answers.
 */
export class SettingSaver {
  /** The same one for every screen that changes the setting, also for somebody who leaves and comes back. */
  static of(environment: Environment, setting: object): SettingSaver {
    const savers = saversOf.get(environment) ?? new Map<object, SettingSaver>()
    saversOf.set(environment, savers)
    const saver = savers.get(setting) ?? new SettingSaver(environment)
    savers.set(setting, saver)
    return saver
  }

  /** The last one, until it is sent. */
  private waiting?: Choice
  private sending = Promise.resolve()

  private constructor(private readonly environment: Environment) {}

  choose<Mutation extends MutationParameters>(config: MutateConfig<Mutation>, onRefused: OnRefused): void {
    const { environment, waiting } = this
    const { mutation, variables, optimisticResponse } = config
    const shown = applyOptimisticMutation(environment, { mutation, variables, optimisticResponse })
    // Browsers drop other requests with the page that has sent them.
    const httpOptions = { keepalive: true }
    const send = () => mutate(environment, { ...config, httpOptions, rejectWith: 'error' })
    this.waiting = { send, shown, onRefused }
    waiting?.shown.dispose()
    this.saveSoon()
  }

  /** For somebody who leaves, maybe for good. */
  readonly saveNow = (): void => this.saveSoon.flush()

  private readonly saveSoon = debounce(() => {
    this.sending = this.sending.then(() => this.save())
  }, PAUSE_MS)

  private async save(): Promise<void> {
    if (!this.waiting) return
    const { send, shown, onRefused } = this.waiting
    this.waiting = undefined
    try {
      const answer = send()
      shown.dispose()
      const payload = (await answer) as { success?: boolean } | null
      if (!payload || payload.success === false) throw DEFAULT_DISPLAY_ERROR
    } catch (error) {
      onRefused(error as GraphQLError, !this.waiting)
    }
  }
}
