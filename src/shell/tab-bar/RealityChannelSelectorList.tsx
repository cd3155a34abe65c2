import checkmark from 'ionicons/svg/checkmark.svg?raw'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { getVisitedKey, isNewChannel } from './channelVisits'
import styles from './RealityChannelSelectorList.module.css'
import type { RealityChannelList } from './RealityChannels'

type RealityChannel = RealityChannelList[number]

/** Channels without a rank come first. */
const getRank = ({ metadata }: RealityChannel): number => metadata?.displayRank ?? Number.MAX_VALUE

interface Props {
  channels: RealityChannelList
  close: () => void
}

export function RealityChannelSelectorList({ channels, close }: Props) {
  const { t } = useTranslation()
  const { hasSeen, markInteraction } = useUserInteraction()
  const { selectedRealityChannelId, changeSelectedRealityChannel } = useSelectedRealityChannel()

  const choose = (channel: RealityChannel) => {
    markInteraction(getVisitedKey(channel))
    changeSelectedRealityChannel(channel)
    close()
  }
  const renderMark = (channel: RealityChannel) => {
    if (channel.id === selectedRealityChannelId) return <UIIcon icon={checkmark} size={24} />
    if (!isNewChannel(channel, hasSeen)) return null
    return (
      <UIText variant="subtitle2" weight="bold" textTransform="uppercase" className={styles.new}>
        {t('NEW_CHANNEL')}
      </UIText>
    )
  }
  return (
    <ul className={styles.list}>
      {[...channels]
        .sort((a, b) => getRank(b) - getRank(a))
        .map((channel) => (
          <li key={channel.id}>
            <button
              type="button"
              className={styles.row}
              aria-current={channel.id === selectedRealityChannelId}
              // biome-ignore lint/a11y/noAutofocus: the person has just opened the menu
              autoFocus={channel.id === selectedRealityChannelId}
              data-test-name={channel.name}
              onClick={() => choose(channel)}
            >
              <UIAvatar avatarUrl={channel.iconURL} name={channel.name} size={32} allowRandomBgColor />
              <UIText weight="bold" className={styles.name}>
                {channel.name}
              </UIText>
              {renderMark(channel)}
            </button>
          </li>
        ))}
    </ul>
  )
}
