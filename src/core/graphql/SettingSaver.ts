import { debounce } from 'es-toolkit'
import {
  applyOptimisticMutation,
  type Disposable,
  type Environment,
  type MutationParameters,
  type OptimisticMutationConfig,
} from 'relay-runtime'
import { TimeMs } from '../time/TimeMs'
import { DEFAULT_DISPLAY_ERROR, type GraphQLError } from './graphQLErrors'
import { type MutateConfig, mutate, type Payload } from './mutate'
import { perSession } from './perSession'

const PAUSE_MS = TimeMs.SECOND

/** How a choice is saved. Until then, its optimistic response or updater shows it. */
export type SettingConfig<Mutation extends MutationParameters> = MutateConfig<Mutation> & {
  /**
   * Returns the variables at the moment of sending, for a record that several screens change. If the person is leaving
   * the app, there is no time to ask the backend.
   */
  readVariables?: (environment: Environment, isLeaving: boolean) => Promise<Mutation['variables']>
  /** Called each time a choice has been saved, even if the person has left in the meantime. */
  onSaved?: (payload: NonNullable<Payload<Mutation>>) => void
}

/** The module of a mutation that saves a setting. */
export interface Setting {
  /** Another setting that changes the same record. */
  partOf?: object
}

/** Called when a choice was not saved. `hasGoneBack` is false if it is sent again with a newer one. */
type OnRefused = (error: GraphQLError, hasGoneBack: boolean) => void

interface Choice {
  send: (signal?: AbortSignal, isLeaving?: boolean) => Promise<void>
  /** The optimistic update that shows the choice until it is saved or reverted. */
  shown: Disposable
  onRefused: OnRefused
}

/** By setting, and then by the thing that has the setting. */
const getSavers = perSession(() => new Map<Setting, Map<string, SettingSaver>>())

/**
 * Saves one setting, a second after the last change. A choice shows at once, wherever the setting is drawn. Choices for
 * the same record are sent one after the other, so the backend keeps the last one however late it answers.
 */
export class SettingSaver {
  /**
   * Returns the same saver to every screen that changes the setting, even if somebody leaves and comes back. If several
   * things have the setting, such as channels, each has its own saver.
   */
  static of(environment: Environment, setting: Setting, thingId = ''): SettingSaver {
    const ofSession = getSavers(environment)
    const ofSetting = ofSession.get(setting) ?? new Map<string, SettingSaver>()
    ofSession.set(setting, ofSetting)
    const known = ofSetting.get(thingId)
    if (known) return known
    const whole = setting.partOf && SettingSaver.of(environment, setting.partOf, thingId)
    const saver = new SettingSaver(environment, whole?.queue)
    ofSetting.set(thingId, saver)
    return saver
  }

  /** Call it before somebody logs out. Resolves when nothing is on its way any more, and never rejects. */
  static async saveAll(environment: Environment): Promise<void> {
    const ofSettings = [...getSavers(environment).values()]
    await Promise.all(
      ofSettings.flatMap((savers) => [...savers.values()].map((saver) => saver.sendPastQueue())),
    )
  }

  /** The choices that have not been saved yet. Only the last one is sent. */
  private choices: readonly Choice[] = []

  private constructor(
    private readonly environment: Environment,
    /** `running` cancels the request that is on its way. */
    private readonly queue: { end: Promise<void>; running?: AbortController } = { end: Promise.resolve() },
  ) {}

  choose<Mutation extends MutationParameters>(
    { optimisticResponse, optimisticUpdater, readVariables, onSaved, ...config }: SettingConfig<Mutation>,
    onRefused: OnRefused,
  ): void {
    const { environment } = this
    const { mutation, variables } = config
    const look = { mutation, variables, optimisticResponse, optimisticUpdater }
    const shown = applyOptimisticMutation(environment, look as OptimisticMutationConfig)
    const send = async (signal?: AbortSignal, isLeaving = document.hidden) => {
      const payload = await mutate<Mutation>(environment, {
        ...config,
        variables: (await readVariables?.(environment, isLeaving)) ?? variables,
        // With `keepalive`, browsers finish the request when the page closes, and don't let anybody cancel it.
        httpOptions: { keepalive: isLeaving, signal },
        rejectWith: 'error',
      })
      if (!payload || (payload as { success?: boolean }).success === false) throw DEFAULT_DISPLAY_ERROR
      onSaved?.(payload)
    }
    this.choices = [...this.choices, { send, shown, onRefused }]
    document.addEventListener('visibilitychange', this.saveOnLeaving)
    this.saveSoon()
  }

  /** Call it when somebody leaves the screen. */
  readonly saveNow = (): void => this.saveSoon.flush()

  /** A hidden app may end without any further event. */
  private readonly saveOnLeaving = (): void => {
    this.saveNow()
    if (document.hidden && this.queue.running) void this.sendPastQueue()
  }

  /** For somebody who is leaving. If they stay, the queue sends the choice again, as only that keeps the order. */
  private readonly sendPastQueue = async (): Promise<void> => {
    const last = this.choices.at(-1)
    if (!last) return
    // The earlier request could arrive after this one, and undo it.
    this.queue.running?.abort()
    await last.send(undefined, true).catch(() => {})
  }

  private readonly saveSoon = debounce(() => {
    this.queue.end = this.queue.end.then(() => this.save())
  }, PAUSE_MS)

  private async save(): Promise<void> {
    const sent = this.choices
    const last = sent.at(-1)
    if (!last) return
    const send = () => {
      this.queue.running = new AbortController()
      return last.send(this.queue.running.signal)
    }
    const error = await send()
      // Without an answer, the choice may or may not have been saved. Saving it twice does no harm.
      .catch((error: GraphQLError) => {
        if (error !== DEFAULT_DISPLAY_ERROR || this.choices !== sent) throw error
        return send()
      })
      .catch((error: GraphQLError) => error)
    this.queue.running = undefined

    const isLatest = this.choices === sent
    if (!error || isLatest) {
      this.choices = this.choices.slice(sent.length)
      for (const { shown } of sent) shown.dispose()
    }
    if (!this.choices.length) document.removeEventListener('visibilitychange', this.saveOnLeaving)
    if (error) last.onRefused(error, isLatest)
  }
}
