import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { ChannelType } from '@/chat/conversation/ChannelType'
import { useOnNetworkRecovery } from '@/core/http/useOnNetworkRecovery'
import { useTranslation } from '@/core/i18n/useTranslation'
import { SortableList } from '@/ui/lists/SortableList'
import { UIText } from '@/ui/text/UIText'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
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
  /** The backend's order that this one replaces. */
  replaced: readonly Channel[]
  state: 'saving' | 'saved' | 'failed'
}

/** The text channels of a club, for people who manage them. */
export function ChannelOrder({ clubId, topicId, channels }: Props) {
  const { t } = useTranslation()
  const reportFailure = useReportFailure('ManageChannels')
  const environment = useRelayEnvironment()
  useClubUpdates(topicId)

  const [latest, setLatest] = useState<Drag>()
  // The new order stays until the backend sends another one, even if it could not be saved.
  const drag = latest?.state === 'saving' || latest?.replaced === channels ? latest : undefined
  const shown = drag?.order ?? channels.filter(({ type }) => type === ChannelType.TEXT)

  const save = async (order: readonly Channel[], isAsked = true) => {
    const started: Drag = { order, replaced: channels, state: 'saving' }
    setLatest(started)
    const end = (state: Drag['state']) =>
      setLatest((newest) => (newest === started ? { ...started, state } : newest))
    try {
      const ids = order.map(({ id }) => id)
      await OrderClubChannelsMutation.commit(environment, clubId, ids)
      end('saved')
    } catch (failure) {
      end('failed')
      // The app's own retries fail silently, for as long as it takes.
      if (isAsked) reportFailure('orderClubChannels', 'orderClubChannels', failure)
    }
  }
  useOnNetworkRecovery(() => drag?.state === 'failed' && save(drag.order, false))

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
