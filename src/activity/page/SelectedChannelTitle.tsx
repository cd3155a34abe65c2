import { useTranslation } from '@/core/i18n/useTranslation'
import { PageTitle } from '@/ui/pages/PageTitle'
import { UIAvatar } from '@/ui/people/UIAvatar'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import styles from './SelectedChannelTitle.module.css'

/** The selected channel's name, or "Map" while there is no channel. */
export function SelectedChannelTitle() {
  const { t } = useTranslation()
  const { selectedRealityChannelMetadata: channel } = useSelectedRealityChannel()
  return (
    <span className={styles.channel}>
      {channel && <UIAvatar avatarUrl={channel.iconURL} name={channel.name} size={32} avatarStyle="square" />}
      <PageTitle>{channel?.name ?? t('MAP')}</PageTitle>
    </span>
  )
}
