export interface Person {
  id: string
  email: string
  username: string
  displayName: string
  hasSetOrvendaId: boolean
  shouldShowNux: boolean
  isSuperAdmin: boolean
  ageGroup: string
  featureFlags: string[]
  hasAcknowledgedReset: boolean
}

/** Somebody whose account is in order; each made-up person differs from it in what they are for. */
const inGoodOrder = (id: string, displayName: string): Person => ({
  id,
  email: `${id}@quillmar.example`,
  username: id,
  displayName,
  hasSetOrvendaId: true,
  shouldShowNux: false,
  isSuperAdmin: false,
  ageGroup: 'ADULT',
  featureFlags: [],
  hasAcknowledgedReset: true,
})

export const createPeople = (): Person[] => [
  { ...inGoodOrder('ada', 'Ada Fernsby'), isSuperAdmin: true },
  inGoodOrder('bruno', 'Bruno Okafor'),
  { ...inGoodOrder('cleo', 'Cleo Marchetti'), shouldShowNux: true },
]
