/** With more flares or people in the chat than this, the gym's ring pulses faster. */
const MAX_FOR_USUAL_PACE = 5

interface Person {
  readonly id: string
}

interface Gym<Flare> {
  /** The flares that burn there. */
  readonly beacons: readonly Flare[]
  readonly chat?: { readonly members?: readonly Person[] | null } | null
}

/** How much is going on at a gym, without blocked people. */
export function getGymActivity<Flare extends { readonly user: Person }>(
  { beacons, chat }: Gym<Flare>,
  isBlocked: (userId: string) => boolean,
) {
  const flares = beacons.filter(({ user }) => !isBlocked(user.id))
  const members = (chat?.members ?? []).filter(({ id }) => !isBlocked(id))
  const most = Math.max(flares.length, members.length)
  return { flares, isFlaring: most > 0, isFastFlaring: most > MAX_FOR_USUAL_PACE }
}
