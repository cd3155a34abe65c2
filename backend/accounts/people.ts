export interface Person {
  id: string
  /** What the person is for, as the sign-in page says it. */
  purpose: string
  email: string
  username: string
  displayName: string
  hasSetOrvendaId: boolean
  shouldShowNux: boolean
  isSuperAdmin: boolean
  ageGroup: string
  featureFlags: string[]
  hasAcknowledgedReset: boolean
  ban: Punishment | null
  /** `until` is a date as JSON has it. */
  suspension: (Punishment & { until: string | number }) | null
  /** Lives where Quillmar is not offered. */
  isOutOfReach: boolean
}

export interface Punishment {
  /** Names of policies, such as "SPAM". */
  reasons?: string[]
  hasAppealed?: boolean
}

const DAY_MS = 86_400_000

/** Somebody whose account is in order; each made-up person differs from it in what they are for. */
const inGoodOrder = (id: string, displayName: string, purpose: string): Person => ({
  id,
  purpose,
  email: `${id}@quillmar.example`,
  username: id,
  displayName,
  hasSetOrvendaId: true,
  shouldShowNux: false,
  isSuperAdmin: false,
  ageGroup: 'ADULT',
  featureFlags: [],
  hasAcknowledgedReset: true,
  ban: null,
  suspension: null,
  isOutOfReach: false,
})

export const createNewcomer = (id: string, displayName: string, purpose: string): Person => ({
  ...inGoodOrder(id, displayName, purpose),
  hasSetOrvendaId: false,
  shouldShowNux: true,
})

/** The first one is who signs in when nobody else is chosen. */
export const createPeople = (): Person[] => [
  { ...inGoodOrder('ada', 'Ada Fernsby', 'Administrator, sees everything'), isSuperAdmin: true },
  inGoodOrder('bruno', 'Bruno Okafor', 'Ordinary player'),
  createNewcomer('cleo', 'Cleo Marchetti', 'New here, gets every set-up step'),
  {
    ...inGoodOrder('hana', 'Hana Sato', 'Banned'),
    ban: { reasons: ['SPAM', 'HATEFUL_CONTENT'] },
  },
  {
    ...inGoodOrder('ivo', 'Ivo Petrov', 'Suspended for three more days'),
    suspension: { until: Date.now() + 3.5 * DAY_MS, reasons: ['BULLYING_AND_HARASSMENT'], hasAppealed: true },
  },
  { ...inGoodOrder('kofi', 'Kofi Mensah', 'Lives where Quillmar is not available'), isOutOfReach: true },
]
