import { useEffect, useEffectEvent, useState } from 'react'
import { graphql } from 'react-relay'
import type { HostInstructionDialog_mrlRaidLobbyMember$key } from '@/__generated__/HostInstructionDialog_mrlRaidLobbyMember.graphql'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { SideBySide } from '@/ui/buttons/SideBySide'
import { UIButton } from '@/ui/buttons/UIButton'
import { HiddenCloseButton } from '@/ui/dialogs/HiddenCloseButton'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { LabelledCheckbox } from '@/ui/inputs/LabelledCheckbox'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { isSafeUrl, normalizeExternalUrl } from '@/ui/links/externalUrl'
import styles from './HostInstructionDialog.module.css'
import { INVITATION_STEPS, InvitationStep } from './InvitationStep'
import { TrainersToInvite } from './TrainersToInvite'

interface Props extends Pick<DialogControls, 'isOpen' | 'close'> {
  /** Everybody except the host. */
  members: HostInstructionDialog_mrlRaidLobbyMember$key
  /** Opens the gym in Morletta. */
  deepLinkUrl: string
  /** The gym's id on the map. */
  dropId: string
  showDontShowAgainCheckbox?: boolean
}

/** A page begins at its top, even if the one before it was scrolled. */
function beginPage(page: HTMLElement | null) {
  focusOnMount(page)
  if (page) page.parentElement!.scrollTop = 0
}

/**
 * Shows the host how to invite the others in Morletta: who they are, then step by step. For as long as it is mounted, it
 * opens again where it was closed.
 */
export default function HostInstructionDialog({
  members,
  deepLinkUrl,
  dropId,
  showDontShowAgainCheckbox = true,
  close,
  ...dialog
}: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { markInteraction } = useUserInteraction()
  /** Page 0 shows the trainers. Each step has the page of its number. */
  const [page, setPage] = useState(0)
  const [dontShowAgain, setDontShowAgain] = useState(false)
  const trainers = useFragmentData(
    graphql`
      fragment HostInstructionDialog_mrlRaidLobbyMember on MrlRaidLobbyMember @relay(plural: true) {
        userId
        hostStatus
        gameProfiles {
          game
          codename
        }
        ...RaidMembers_mrlRaidLobbyMember
      }
    `,
    members,
  )

  const trackPage = useEffectEvent(() => {
    void trackClientTeamUpAction('TeamUpV2HostTutorial', { dropId, currentStep: page })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: reports each page that is seen
  useEffect(() => {
    if (dialog.isOpen) trackPage()
  }, [dialog.isOpen, page])

  const leave = () => {
    if (dontShowAgain) void markInteraction(InteractionHistoryKey.DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG)
    close()
  }
  const goToGame = () => {
    leave()
    if (isEmbedded) AppInterop.logout()
  }
  const isLast = page === INVITATION_STEPS.length
  return (
    <UIDialog {...dialog} type="floating" close={leave} contentClassName={styles.dialog}>
      <HiddenCloseButton close={leave} />
      <div key={page} ref={beginPage} tabIndex={-1} className={styles.page}>
        {page === 0 ? (
          <TrainersToInvite trainers={trainers} dropId={dropId} goOn={() => setPage(1)} />
        ) : (
          <InvitationStep number={page}>
            {isLast && showDontShowAgainCheckbox && (
              <LabelledCheckbox
                label={t('DONT_SHOW_AGAIN')}
                checked={dontShowAgain}
                onChange={setDontShowAgain}
              />
            )}
            <SideBySide>
              <UIButton color="light" onClick={() => setPage(page - 1)}>
                {t('BACK')}
              </UIButton>
              {isLast ? (
                <UIButton
                  href={deepLinkUrl && isSafeUrl(deepLinkUrl) ? normalizeExternalUrl(deepLinkUrl) : undefined}
                  target="_blank"
                  rel="noopener noreferrer"
                  onClick={goToGame}
                >
                  {t('IM_READY')}
                </UIButton>
              ) : (
                <UIButton onClick={() => setPage(page + 1)}>{t('NEXT')}</UIButton>
              )}
            </SideBySide>
          </InvitationStep>
        )}
      </div>
    </UIDialog>
  )
}
