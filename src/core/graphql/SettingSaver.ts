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

const PAUSE_MS = TimeMs.SECOND

/** How a choice is saved. Its optimistic response or updater shows it until then. */
export type SettingConfig<Mutation extends MutationParameters> = MutateConfig<Mutation> & {
  /**
   * Gives the variables at the moment of sending, for a record that several screens change: the record store then has
   * what is stored, with all choices over it.
   */
  readVariables?: (environment: Environment) => Mutation['variables']
  /** Called each time that a choice was saved, even if the person has left meanwhile. */
  onSaved?: (payload: NonNullable<Payload<Mutation>>) => void
}

/** Called when a choice was not saved. `hasGoneBack` is false when it is sent again with a newer one. */
type OnRefused = (error: GraphQLError, hasGoneBack: boolean) => void

interface Choice {
  send: () => Promise<void>
  /** The optimistic update that shows the choice until it is saved or goes back. */
  shown: Disposable
  onRefused: OnRefused
}

/** What all savers of one session share. */
class Session {
  /** By the mutation module of their setting and by what is set there. */
  readonly savers = new Map<object, Map<string, SettingSaver>>()
  sending = Promise.resolve()
  isSending = false
}

const sessions = new WeakMap<Environment, Session>()

/**
 * Saves one setting, a second after the last change. What was chosen shows at once, wherever the setting is drawn. All
 * settings are sent one after the other, as some are parts of the same record. So the backend keeps the last choice
 * however late it answers.
 */
export class SettingSaver {
  /**
   * Gives the same saver to every screen that changes the setting, also when somebody leaves and comes back. Where
   * several things have the setting, such as channels, each has a saver of its own.
   */
  static of(environment: Environment, setting: object, thingId = ''): SettingSaver {
    const session = sessions.get(environment) ?? new Session()
    sessions.set(environment, session)
    const ofSetting = session.savers.get(setting) ?? new Map<string, SettingSaver>()
    session.savers.set(setting, ofSetting)
    const saver = ofSetting.get(thingId) ?? new SettingSaver(environment, session)
    ofSetting.set(thingId, saver)
    return saver
  }

  /** What is not saved yet. The last choice is sent for all. */
  private choices: readonly Choice[] = []

  private constructor(
    private readonly environment: Environment,
    private readonly session: Session,
  ) {}

  choose<Mutation extends MutationParameters>(
    { optimisticResponse, optimisticUpdater, readVariables, onSaved, ...config }: SettingConfig<Mutation>,
    onRefused: OnRefused,
  ): void {
    const { environment } = this
    const { mutation, variables } = config
    const look = { mutation, variables, optimisticResponse, optimisticUpdater }
    const shown = applyOptimisticMutation(environment, look as OptimisticMutationConfig)
    const send = async () => {
      const payload = await mutate<Mutation>(environment, {
        ...config,
        variables: readVariables?.(environment) ?? variables,
        // Browsers cancel requests without `keepalive` when the page closes.
        httpOptions: { keepalive: true },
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

  /**
   * A hidden app may end without any further event. So what waits for the answer to an earlier choice is sent now, too.
   * The queue then sends it again, as only that keeps the order.
   */
  private readonly saveOnLeaving = (): void => {
    this.saveNow()
    if (document.hidden && this.session.isSending)
      this.choices
        .at(-1)
        ?.send()
        .catch(() => {})
  }

  private readonly saveSoon = debounce(() => {
    this.session.sending = this.session.sending.then(() => this.save())
  }, PAUSE_MS)

  private async save(): Promise<void> {
    const sent = this.choices
    const last = sent.at(-1)
    if (!last) return
    document.removeEventListener('visibilitychange', this.saveOnLeaving)
    this.session.isSending = true
    const error = await last.send().catch((error: GraphQLError) => error)
    this.session.isSending = false

    const isLatest = this.choices === sent
    if (!error || isLatest) {
      this.choices = this.choices.slice(sent.length)
      for (const { shown } of sent) shown.dispose()
    }
    if (error) last.onRefused(error, isLatest)
  }
}
