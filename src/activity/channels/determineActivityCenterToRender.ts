export type ActivityCenterVariant = 'DEFAULT' | 'MRL'

export interface ChannelOfGame {
  metadata?: { game?: string | null; isFirstParty: boolean } | null
}

/** Morletta's own channel has a special list. Channels that others make for the same game have the default one. */
export const determineActivityCenterToRender = ({ metadata }: ChannelOfGame): ActivityCenterVariant =>
  metadata?.isFirstParty && metadata.game === 'MRL' ? 'MRL' : 'DEFAULT'
