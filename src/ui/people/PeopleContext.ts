import { type ComponentType, createContext, useContext } from 'react'
import type { GameCode } from '@/core/tables/GameCode'
import type { UserBadges } from '../badges/communityRoles'
import type { MembersAvatarProps } from './MembersAvatar'
import type { PersonAvatarProps } from './PersonAvatar'

/** Somebody as the backend describes them. Features ask for these fields with the fragment `personFields`. */
export interface Person {
  readonly id?: string
  readonly displayName?: string | null
  readonly username?: string | null
  readonly avatarUrl?: string | null
  readonly badges?: UserBadges
  /** Who they are in Grimhollow, if they play it. */
  readonly grhPlayerId?: string | null
  readonly grhPlayerDisplayInfo?: { readonly displayName: string } | null
}

/** How people are shown in one part of the app. */
export interface People {
  /** All names by which somebody can be found. The first one is shown. */
  getNames(person: Person): readonly string[]
  /** Draws somebody in place of the app's own picture. */
  Avatar?: ComponentType<PersonAvatarProps>
  /** Draws a group without a photo in place of its members' own pictures. */
  GroupAvatar?: ComponentType<MembersAvatarProps>
  /** The game whose community badges people have. By default, they have those of all games. */
  game?: GameCode
}

/** Games have their own names and pictures for their players. */
export const PeopleContext = createContext<People>({
  getNames: ({ displayName, username }) => [displayName, username].flatMap((name) => name || []),
})

export const usePeople = (): People => useContext(PeopleContext)
