import type { PropsWithChildren } from 'react'
import { type People, PeopleContext } from '@/ui/people/PeopleContext'

const PLAYERS: People = {
  getNames: ({ grhPlayerDisplayInfo, displayName, username }) =>
    [grhPlayerDisplayInfo?.displayName, displayName, username].flatMap((name) => name || []),
}

/** Shows people as the players that they are in Grimhollow. */
export const PlayersProvider = ({ children }: PropsWithChildren) => (
  <PeopleContext value={PLAYERS}>{children}</PeopleContext>
)
