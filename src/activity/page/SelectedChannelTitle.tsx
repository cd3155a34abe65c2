import { UIAvatar } from '@/ui/people/UIAvatar'
import { UIText } from '@/ui/text/UIText'
import { useSelectedRealityChannel } from '../channels/SelectedRealityChannelContext'
import styles from './SelectedChannelTitle.module.css'

/** Empty until there is a channel. */
export function SelectedChannelTitle() {
  const { selectedRealityChannelMetadata: channel } = useSelectedRealityChannel()
  return (
    channel && (
      <span className={styles.channel}>
        <UIAvatar avatarUrl={channel.iconURL} name={channel.name} size={32} avatarStyle="square" />
        <UIText variant="h3" weight="bold" color="dark" textOverflow="ellipsis">
          {channel.name}
        </UIText>
      </span>
    )
  )
}
