import { useMemo } from 'react'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isNewChannel } from './channelVisits'
import { type RealityChannelList, RealityChannels } from './RealityChannels'
import { UnreadDot } from './UnreadDot'

function Dot({ channels }: { channels: RealityChannelList }) {
  const { t } = useTranslation()
  const { hasSeen } = useUserInteraction()
  // biome-ignore lint/correctness/useExhaustiveDependencies: after a visit, the dot stays until the list is loaded again
  const hasNew = useMemo(() => channels.some((channel) => isNewChannel(channel, hasSeen)), [channels])
  return hasNew && <UnreadDot label={t('NEW_CHANNELS')} />
}

/** Shows that there are channels which the person has not chosen yet. */
export const NewChannelsDot = () => (
  <RealityChannels loading={null} failure={() => null}>
    {(channels) => <Dot channels={channels} />}
  </RealityChannels>
)
