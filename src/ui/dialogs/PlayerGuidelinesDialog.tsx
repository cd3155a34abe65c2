import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { UIButton } from '../buttons/UIButton'
import { TextLink } from '../links/TextLink'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import { DialogCard } from './DialogCard'
import styles from './PlayerGuidelinesDialog.module.css'
import { UIDialog } from './UIDialog'

const RULES: readonly { rule: TextKey; explanation: TextKey }[] = [
  { rule: 'GUIDELINES_HARASS', explanation: 'GUIDELINES_HARASS_LONG' },
  { rule: 'GUIDELINES_THREATS', explanation: 'GUIDELINES_THREATS_LONG' },
  { rule: 'GUIDELINES_NSFW', explanation: 'GUIDELINES_NSFW_LONG' },
  { rule: 'GUIDELINES_ILLEGAL', explanation: 'GUIDELINES_ILLEGAL_LONG' },
]

interface Props {
  isOpen: boolean
  /** Says what the person is about to enter, with a `DialogTitle`. */
  renderDialogHeader: () => ReactNode
  acceptGuidelines: () => unknown
  dismissGuidelines: () => void
  /** Called on a back press, and when the app closes all dialogs. A tap outside the dialog does nothing. */
  closeDialog: () => void
  onWillDismiss?: () => void
  acceptGuidelinesButtonDataTestId?: string
  dismissGuidelinesButtonDataTestId?: string
}

/** Asks people to agree to the guidelines before they chat in a new kind of conversation. */
export const PlayerGuidelinesDialog = ({
  isOpen,
  renderDialogHeader,
  acceptGuidelines,
  dismissGuidelines,
  closeDialog,
  onWillDismiss,
  acceptGuidelinesButtonDataTestId,
  dismissGuidelinesButtonDataTestId,
}: Props) => {
  const { t } = useTranslation()
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={closeDialog}
      backdropDismiss={false}
      onWillDismiss={onWillDismiss}
      contentClassName={styles.dialog}
    >
      <DialogCard title={renderDialogHeader()}>
        <div className={styles.text}>
          <UIText color="dark">
            <Trans
              i18nKey="BEFORE_YOU_CAN_SEND_A_MESSAGE"
              components={{ 1: <TextLink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} /> }}
            />
          </UIText>
          <ul className={styles.rules}>
            {RULES.map(({ rule, explanation }) => (
              <li key={rule}>
                <UIText weight="bold" color="dark">
                  {t(rule)}
                </UIText>
                <UISpacer h={16} />
                <UIText color="dark">{t(explanation)}</UIText>
              </li>
            ))}
          </ul>
        </div>
        <div className={styles.answers}>
          <UIAsyncButton
            expand="block"
            dataTestId={acceptGuidelinesButtonDataTestId}
            onClick={() => acceptGuidelines()}
          >
            <UIText variant="h4" weight="bold">
              {t('I_UNDERSTAND_AND_AGREE')}
            </UIText>
          </UIAsyncButton>
          <UIButton
            expand="block"
            fill="clear"
            color="medium"
            dataTestId={dismissGuidelinesButtonDataTestId}
            onClick={() => dismissGuidelines()}
          >
            <UIText weight="bold">{t('NO_THANKS')}</UIText>
          </UIButton>
        </div>
      </DialogCard>
    </UIDialog>
  )
}
