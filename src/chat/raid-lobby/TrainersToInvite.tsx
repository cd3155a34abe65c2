import copyOutline from 'ionicons/svg/copy-outline.svg?raw'
import type { HostInstructionDialog_mrlRaidLobbyMember$data } from '@/__generated__/HostInstructionDialog_mrlRaidLobbyMember.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { toTitleCase } from '@/core/text/toTitleCase'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { copyText } from '@/ui/menus/copyText'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import styles from './TrainersToInvite.module.css'

const RaidMembers = lazyPart(async () => ({
  default: (await import('@/raids/cards/RaidMembers')).RaidMembers,
}))

interface Props {
  trainers: HostInstructionDialog_mrlRaidLobbyMember$data
  /** The gym's id on the map. */
  dropId: string
  /** Called when the names are copied, and when that was not possible. */
  goOn: () => void
}

/** The people who are playing the raid, with a button that copies what they are called in Morletta. */
export function TrainersToInvite({ trainers, dropId, goOn }: Props) {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const { trackClientTeamUpAction } = useAnalytics()
  const joiners = trainers.filter(({ hostStatus }) => hostStatus !== 'HOST')

  const copy = async () => {
    const names = joiners
      .map(({ gameProfiles }) => gameProfiles.find(({ game }) => game === 'MRL')?.codename)
      .filter(Boolean)
    const isCopied = await copyText(names.join(','))
    if (!isCopied) {
      showFeedbackToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), 'none')
      return goOn()
    }
    showFeedbackToast(t('COPIED_EXCLAMATION'), 'none')
    await delay(TimeMs.SECOND)
    goOn()
    void trackClientTeamUpAction('TeamUpV2HostCopyTrainerNames', {
      dropId,
      userIds: joiners.map(({ userId }) => userId),
      source: 'host-tutorial',
    })
  }
  return (
    <div className={styles.trainers}>
      <DialogTitle>{t('INVITE_EVERYONE_TO_THE_RAID_THROUGH_MORLETTA')}</DialogTitle>
      <div className={styles.members}>
        <RaidMembers members={trainers} />
      </div>
      <UIAsyncButton expand="block" btnContentClassName={styles.label} onClick={copy}>
        <UIIcon icon={copyOutline} size={22} />
        <UIText variant="h4" weight="bold">
          {toTitleCase(t('COPY_TRAINER_NAMES'))}
        </UIText>
      </UIAsyncButton>
    </div>
  )
}
