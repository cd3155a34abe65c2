import people from 'ionicons/svg/people.svg?raw'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnMount } from '@/core/state/OnMount'
import { useJoinersInQueue } from '../JoinersInQueueContext'
import { RaidCardContent } from '../RaidCardContent'
import { GoOrLeaveButtons } from './GoOrLeaveButtons'

interface Props {
  /** The gym's id on the map. */
  dropId: string
  startHosting: () => Promise<void>
  cancelHosting: (leavingSource: string) => void
}

export function ReadyToHostScreen({ dropId, startHosting, cancelHosting }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { joinersInQueueByRadius } = useJoinersInQueue()
  const start = () => {
    void trackClientTeamUpAction('TeamUpV2HostClickStartHosting', { dropId })
    return startHosting()
  }
  return (
    <>
      <OnMount onMount={() => void trackClientTeamUpAction('TeamUpV2HostLoadReadyToHost', { dropId })} />
      <RaidCardContent
        title={t('YOU_ARE_READY_TO_HOST')}
        text={t('TRAINERS_IN_QUEUE', { count: joinersInQueueByRadius ?? 0 })}
        buttons={
          <GoOrLeaveButtons
            goText={t('START_HOSTING')}
            goIcon={people}
            go={start}
            leaveText={t('LEAVE')}
            leave={() => cancelHosting('HostReadyToHost')}
          />
        }
      />
    </>
  )
}
