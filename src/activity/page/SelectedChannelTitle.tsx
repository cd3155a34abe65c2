import { useTranslation } from 'react-i18next'
import { isEmbedded } from '@/core/host/hostBridge'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import styles from './SelectedChannelTitle.module.css'

/** Empty while a channel is looked for, which never ends inside a game that has none. */
export function SelectedChannelTitle() {
  const { t } = useTranslation()
  const { selectedRealityChannelMetadata: channel, isDeterminingRealityChannel } = useSelectedRealityChannel()
  if (!channel && (isDeterminingRealityChannel || isEmbedded)) return null
  return (
    <span className={styles.channel}>
      {channel && <UIAvatar avatarUrl={channel.iconURL} name={channel.name} size={32} avatarStyle="square" />}
      <UIText variant="h3" weight="bold" color="dark" textOverflow="ellipsis">
        {channel?.name ?? t('MAP')}
      </UIText>
    </span>
  )
}
