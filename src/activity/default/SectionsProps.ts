import type { ReactNode } from 'react'
import type { DefaultActivityCenterMainContent_me$data } from '@/__generated__/DefaultActivityCenterMainContent_me.graphql'
import type { DefaultActivityCenterMainContent_query$data } from '@/__generated__/DefaultActivityCenterMainContent_query.graphql'
import type { DefaultActivityCenterMainContent_realityChannel$data } from '@/__generated__/DefaultActivityCenterMainContent_realityChannel.graphql'

/** The props of the sections that only one game has. */
export interface SectionsProps {
  me: DefaultActivityCenterMainContent_me$data
  realityChannel: DefaultActivityCenterMainContent_realityChannel$data
  /** Without the official club. */
  mapObjects: DefaultActivityCenterMainContent_query$data['mapObjects']
  /** The official club of the channel's game. */
  officialClub: DefaultActivityCenterMainContent_query$data['officialClubs'][number] | null
  /** The sections below. They render together with the game's own, which would push them down otherwise. */
  children: ReactNode
}
