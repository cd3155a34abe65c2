import { InteractionHistoryKey } from '../../src/accounts/interactions/InteractionHistoryKey'
import { FeatureFlag } from '../../src/core/flags/FeatureFlag'
import { createResetState, type ResetData } from './reset/ResetData'

export interface Punishment {
  /** Names of policies, such as "SPAM". */
  reasons?: string[]
  hasAppealed?: boolean
}

export interface Person {
  id: string
  /** What the person is meant to show, as the sign-in page says it. */
  purpose: string
  email: string
  username: string
  displayName: string
  /** Their picture's path below "/images/". */
  portrait: string
  hasSetOrvendaId: boolean
  shouldShowNux: boolean
  isSuperAdmin: boolean
  ageGroup: string
  interactionHistory: Record<string, number>
  featureFlags: string[]
  remoteConfigFlags: string[]
  hasAcknowledgedReset: boolean
  resetData: ResetData | null
  underDeletion: boolean
  punishmentStatus: { hasActiveWarning: boolean; punishmentMetadata: { punishmentReasons: string[] } } | null
  ban: Punishment | null
  /** `until` is a date, as text or in milliseconds. */
  suspension: (Punishment & { until: string | number }) | null
  /** Lives where Quillmar is not offered. */
  isInUnsupportedRegion: boolean
}

const DAY_MS = 86_400_000

/** The feature flags that everybody has. */
const FEATURE_FLAGS = [
  FeatureFlag.DEEP_LINK_MRL_GYM,
  FeatureFlag.EVENT_LOCATION_SHARE,
  FeatureFlag.GRH_DM_STICKERS,
  FeatureFlag.GRH_EXPERIENCE_GROUP_DMS,
  FeatureFlag.GRH_EXPERIENCE_THEMED_DMS,
  FeatureFlag.MEETUP_COMMENTS_PERMISSIONS,
  FeatureFlag.MRL_COMMUNITY_AMBASSADOR,
  FeatureFlag.MRL_COMMUNITY_LEADER,
  FeatureFlag.MRL_EXPERIMENT_ONE,
  FeatureFlag.MRL_EXPERIMENT_ONE_STANDALONE_BUTTON,
  FeatureFlag.PINNING_MESSAGES_ENABLED,
  FeatureFlag.THV_MEETUPS,
  FeatureFlag.VIDEO_TO_GIF,
]

/** Flags for groups that only some people have. */
const GROUP_FLAGS = [
  FeatureFlag.ALL_MESSAGES_NOTIFICATIONS,
  FeatureFlag.ENABLE_CHAT_MODERATOR,
  FeatureFlag.GRH_COMMUNITY_AMBASSADOR,
  FeatureFlag.INVITE_GROUP_TO_CLUB,
  FeatureFlag.MRL_COMMUNITY_AMBASSADOR_CLUB,
  FeatureFlag.MRL_COMMUNITY_LEADER_CLUB,
  FeatureFlag.REORDER_CHANNELS,
  FeatureFlag.REORDER_CLUBS,
]

/** An ordinary account. Each made-up person differs from it only in what they are meant to show. */
export const createOrdinaryPerson = (id: string, displayName: string, purpose: string): Person => ({
  id,
  purpose,
  email: `${id}@quillmar.example`,
  username: id,
  displayName,
  portrait: `people/${id}`,
  hasSetOrvendaId: true,
  shouldShowNux: false,
  isSuperAdmin: false,
  ageGroup: 'ADULT',
  // Only newcomers see the hints, so these count as seen.
  interactionHistory: {
    [InteractionHistoryKey.ONBOARDING_ACTIVITY_CENTER]: Date.now() - 90 * DAY_MS,
    [InteractionHistoryKey.EMAIL_NOTIFICATIONS]: Date.now() - 90 * DAY_MS,
    [InteractionHistoryKey.ONBOARDING_MRL_EXPERIMENT_ONE]: Date.now() - 90 * DAY_MS,
  },
  featureFlags: FEATURE_FLAGS,
  remoteConfigFlags: [],
  hasAcknowledgedReset: true,
  resetData: null,
  underDeletion: false,
  punishmentStatus: null,
  ban: null,
  suspension: null,
  isInUnsupportedRegion: false,
})

export const createNewcomer = (id: string, displayName: string, purpose: string): Person => ({
  ...createOrdinaryPerson(id, displayName, purpose),
  hasSetOrvendaId: false,
  shouldShowNux: true,
  interactionHistory: {},
})

/** The first one signs in by default. */
export const createPeople = (): Person[] => [
  { ...createOrdinaryPerson('ada', 'Ada Fernsby', 'Administrator'), isSuperAdmin: true },
  createOrdinaryPerson('bruno', 'Bruno Okafor', 'Ordinary player'),
  createNewcomer('cleo', 'Cleo Marchetti', 'New here, gets every set-up step'),
  {
    ...createOrdinaryPerson('dilan', 'Dilan Aydin', 'Has to choose another name'),
    ...createResetState({ displayName: { isAbuse: true } }),
  },
  {
    ...createOrdinaryPerson('oskar', 'Oskar Lund', 'Has lost an offensive id'),
    ...createResetState({ orvendaId: { isAbuse: true } }),
  },
  {
    ...createOrdinaryPerson('pilar', 'Pilar Ortega', 'Got another id'),
    ...createResetState({ orvendaId: { isAbuse: false } }),
  },
  { ...createOrdinaryPerson('emma', 'Emma Lindqvist', 'Account is being deleted'), underDeletion: true },
  {
    ...createOrdinaryPerson('farid', 'Farid Haddad', 'Warned by moderation'),
    punishmentStatus: {
      hasActiveWarning: true,
      punishmentMetadata: { punishmentReasons: ['SPAM', 'MISINFORMATION'] },
    },
  },
  createOrdinaryPerson('greta', 'Greta Novak', 'Three posts were removed'),
  { ...createOrdinaryPerson('hana', 'Hana Sato', 'Banned'), ban: { reasons: ['SPAM', 'HATEFUL_CONTENT'] } },
  {
    ...createOrdinaryPerson('ivo', 'Ivo Petrov', 'Suspended for three days'),
    suspension: { until: Date.now() + 3.5 * DAY_MS, reasons: ['BULLYING_AND_HARASSMENT'], hasAppealed: true },
  },
  {
    ...createOrdinaryPerson('joon', 'Joon Park', 'The app is switched off for him'),
    featureFlags: ['master_kill_switch_active'],
  },
  {
    ...createOrdinaryPerson('kofi', 'Kofi Mensah', 'Lives where Quillmar is not available'),
    isInUnsupportedRegion: true,
  },
  createOrdinaryPerson('lena', 'Lena Brandt', 'Something of each kind was removed'),
  {
    ...createOrdinaryPerson(
      'mila',
      'Mila Sorensen',
      'In 60 conversations, with all that messages can do, and 150 notifications',
    ),
    isSuperAdmin: true,
    featureFlags: [...FEATURE_FLAGS, FeatureFlag.DM_LOCATION_SHARE, FeatureFlag.DM_PENDING_FRIENDS],
  },
  {
    ...createOrdinaryPerson('theo', 'Theo Vance', 'Has not agreed to the guidelines for messages'),
    isSuperAdmin: true,
  },
  createOrdinaryPerson('yara', 'يارا حداد', 'Has a name that is written from the right'),
  {
    ...createOrdinaryPerson('wanda', 'Wanda Ilves', 'In 60 groups, with all that groups can do'),
    featureFlags: [...FEATURE_FLAGS, ...GROUP_FLAGS],
  },
  ...[
    createOrdinaryPerson(
      'quirin',
      'Quirin Abara',
      'Plays Grimhollow instead of Morletta, with groups, meetups, 60 friends and 60 conversations there',
    ),
    createOrdinaryPerson('rozalia', 'Rozalia Keller', 'Has only begun to play Morletta'),
    createOrdinaryPerson('sami', 'Sami Virtanen', 'May not play raids in Morletta'),
    createOrdinaryPerson('uma', 'Uma Nair', 'Has played all raids of the day'),
    createOrdinaryPerson('viktor', 'Viktor Hale', 'Has no room for another friend'),
    {
      ...createOrdinaryPerson(
        'zora',
        'Zora Malik',
        'Plays Grimhollow, which opens conversations for her, but no list of them',
      ),
      featureFlags: FEATURE_FLAGS.filter((flag) => flag !== FeatureFlag.GRH_EXPERIENCE_GROUP_DMS),
    },
  ].map((person) => ({ ...person, isSuperAdmin: true })),
]

export function getPerson(people: Person[], id: string): Person {
  const person = people.find((person) => person.id === id)
  if (!person) throw new Error(`Nobody has the id "${id}"`)
  return person
}
