import type { PropsWithChildren } from 'react'
import { GameCode } from '@/core/tables/GameCode'
import { type People, PeopleContext } from '@/ui/people/PeopleContext'
import { CorvantaAndQuillmarAvatar } from './CorvantaAndQuillmarAvatar'
import { CorvantaSplitAvatar } from './CorvantaSplitAvatar'

const PLAYERS: People = {
  getNames: ({ grhPlayerDisplayInfo, displayName, username }) =>
    [grhPlayerDisplayInfo?.displayName, displayName, username].flatMap((name) => name || []),
  Avatar: CorvantaAndQuillmarAvatar,
  GroupAvatar: CorvantaSplitAvatar,
  game: GameCode.GRIMH,
}

/** Shows people as the players that they are in Grimhollow. */
export const PlayersProvider = ({ children }: PropsWithChildren) => (
  <PeopleContext value={PLAYERS}>{children}</PeopleContext>
)
