import { isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'

export type ActivityCenterVariant = 'DEFAULT' | 'MRL' | 'MRL_EMBED' | 'GRIMH_EMBED'

export interface ChannelOfGame {
  metadata?: { game?: string | null; isFirstParty: boolean } | null
}

/**
 * Inside Morletta and Grimhollow the list is a part of the game. In the app, Morletta's own channel has a special one, and
 * channels that others make for the same game have the default one.
 */
export function determineActivityCenterToRender({ metadata }: ChannelOfGame): ActivityCenterVariant {
  if (isEmbeddedInMrl) return 'MRL_EMBED'
  if (isEmbeddedInGrimh) return 'GRIMH_EMBED'
  return metadata?.isFirstParty && metadata.game === 'MRL' ? 'MRL' : 'DEFAULT'
}
