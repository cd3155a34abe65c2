import { UIText } from '@/ui/text/UIText'
import styles from './ChannelsHeading.module.css'
import { CreateChannelButton } from './create/CreateChannelButton'

interface Props {
  clubId: string
  /** Shows the button for a new channel. */
  canCreate: boolean
  children: string
}

/** The heading of a list of a club's channels. */
export const ChannelsHeading = ({ clubId, canCreate, children }: Props) => (
  <div className={styles.heading}>
    <h3>
      <UIText variant="h5" weight="bold" color="medium" textTransform="uppercase">
        {children}
      </UIText>
    </h3>
    {canCreate && <CreateChannelButton clubId={clubId} />}
  </div>
)
