import type { TextKey } from '@/core/i18n/TextKey'

/** What the players of a raid can say with one tap. Each reads it in their own language. */
export const RaidLobbyQuickMessage = {
  HELLO: 'hello',
  ON_THE_WAY: 'on-the-way',
  PLEASE_WAIT: 'please-wait',
  NEED_MORE_TIME: 'need-more-time',
  NOT_READY: 'not-ready',
  READY: 'ready',
  CANT_JOIN: 'cant-join',
  LEAVING: 'leaving',
  HOSTING_NOW: 'hosting-now',
  SENDING_RAID_INVS: 'sending-raid-invs',
  SWAPPING_GAME: 'swapping-game',
  GOOD_JOB: 'good-job',
  THANK_YOU: 'thank-you',
  LETS_GO: 'lets-go',
  CAUGHT_SHINY: 'caught-shiny',
  CAUGHT_ZENTIK: 'caught-zentik',
} as const

export type RaidLobbyQuickMessage = (typeof RaidLobbyQuickMessage)[keyof typeof RaidLobbyQuickMessage]

export const RAID_LOBBY_QUICK_MESSAGE_KEYS: Record<RaidLobbyQuickMessage, TextKey> = {
  hello: 'RAID_MESSAGE_HELLO',
  'on-the-way': 'RAID_MESSAGE_ON_THE_WAY',
  'please-wait': 'RAID_MESSAGE_PLEASE_WAIT',
  'need-more-time': 'RAID_MESSAGE_I_NEED_MORE_TIME',
  'not-ready': 'RAID_MESSAGE_IM_NOT_READY',
  ready: 'RAID_MESSAGE_IM_READY',
  'cant-join': 'RAID_MESSAGE_SORRY_I_CANT_JOIN',
  leaving: 'RAID_MESSAGE_SORRY_IM_LEAVING',
  'hosting-now': 'RAID_MESSAGE_HOSTING_NOW',
  'sending-raid-invs': 'RAID_MESSAGE_SENDING_RAID_INVITES',
  'swapping-game': 'RAID_MESSAGE_SWAPPING_TO_GAME',
  'good-job': 'RAID_MESSAGE_GOOD_JOB',
  'thank-you': 'RAID_MESSAGE_THANK_YOU',
  'lets-go': 'RAID_MESSAGE_LETS_GO',
  'caught-shiny': 'RAID_MESSAGE_CAUGHT_SHINY',
  'caught-zentik': 'RAID_MESSAGE_CAUGHT_ZENTIK',
}
