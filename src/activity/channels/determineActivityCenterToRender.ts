import { isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'

export type ActivityCenterVariant = 'DEFAULT' | 'MRL' | 'MRL_EMBED' | 'GRIMH_EMBED'

export interface ChannelOfGame {
  metadata?: { game?: string | null; isFirstParty: boolean } | null
}

/** Inside these games the list is a part of the game. */
const variantOfHostGame: ActivityCenterVariant | false =
  (isEmbeddedInMrl && 'MRL_EMBED') || (isEmbeddedInGrimh && 'GRIMH_EMBED')

/** The lists that people can get to. */
export const possibleVariants: readonly ActivityCenterVariant[] = variantOfHostGame
  ? [variantOfHostGame]
  : ['DEFAULT', 'MRL']

/** Morletta's own channel has a special list. Channels that others make for the same game have the default one. */
export const determineActivityCenterToRender = ({ metadata }: ChannelOfGame): ActivityCenterVariant =>
  variantOfHostGame || (metadata?.isFirstParty && metadata.game === 'MRL' ? 'MRL' : 'DEFAULT')
