export type ActivityCenterVariant = 'DEFAULT' | 'MRL'

export interface ChannelOfGame {
  metadata?: { game?: string | null; isFirstParty: boolean } | null
}

/** Morletta's own channel has a look and rules of its own. Others may make channels for that game, too. */
export const determineActivityCenterToRender = ({ metadata }: ChannelOfGame): ActivityCenterVariant =>
  metadata?.isFirstParty && metadata.game === 'MRL' ? 'MRL' : 'DEFAULT'
