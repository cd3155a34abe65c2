import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { ChannelType } from '@/chat/conversation/ChannelType'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { SortableList } from '@/ui/lists/SortableList'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useClubUpdates } from '../../group/useClubUpdates'
import { ChannelsHeading } from '../ChannelsHeading'
import styles from './ChannelOrder.module.css'
import { DeleteChannelButton } from './DeleteChannelButton'
import { OrderClubChannelsMutation } from './OrderClubChannelsMutation'

interface Channel {
  readonly id: string
  readonly name: string
  readonly type: string
}

interface Props {
  clubId: string
  topicId: string | undefined
  channels: readonly Channel[]
}

interface Drag {
  order: readonly Channel[]
  /** What the backend had said by then. */
  replaced: readonly Channel[]
  isSaving: boolean
}

export function ChannelOrder({ clubId, topicId, channels }: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const environment = useRelayEnvironment()
  useClubUpdates(topicId)

  /** Shows until the backend says something newer, also if it could not be saved. */
  const [latest, setLatest] = useState<Drag>()
  const isShown = latest && (latest.isSaving || latest.replaced === channels)
  const shown = isShown ? latest.order : channels.filter(({ type }) => type === ChannelType.TEXT)

  const save = async (order: readonly Channel[]) => {
    const drag = { order, replaced: channels, isSaving: true }
    setLatest(drag)
    try {
      await OrderClubChannelsMutation.commit(
        environment,
        clubId,
        order.map(({ id }) => id),
      )
    } catch (failure) {
      logError('orderClubChannels', 'orderClubChannels', 'ManageChannels', failure)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
    setLatest((now) => (now === drag ? { ...drag, isSaving: false } : now))
  }

  return (
    <div className={styles.channels}>
      <div className={styles.heading}>
        <ChannelsHeading clubId={clubId} canCreate>
          {t('TEXT_CHANNELS')}
        </ChannelsHeading>
      </div>
      <SortableList items={shown} onOrder={save}>
        {({ id, name }) => (
          <>
            <DeleteChannelButton clubId={clubId} channelId={id} name={name} />
            <UIText variant="h4" weight="medium" color="dark" className={styles.name}>
              {name}
            </UIText>
          </>
        )}
      </SortableList>
    </div>
  )
}
