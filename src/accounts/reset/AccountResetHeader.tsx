import type { TextKey } from '@/core/i18n/TextKey'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { type AccountResetProperty, isAboutId } from './accountReset'
import styles from './ResetAccountData.module.css'

const REASONS: Record<AccountResetProperty, TextKey> = {
  orvendaId: 'RESET_NON_VIOLATING_ORVENDA_ID',
  orvendaIdAbuse: 'RESET_ORVENDA_ID_WITH_REASON_AND_GUIDELINES',
  displayName: 'RESET_NON_VIOLATING_DISPLAY_NAME',
  displayNameAbuse: 'RESET_DISPLAY_NAME_WITH_REASON_AND_GUIDELINES',
}

/** Says what the person is asked for, and why. */
export function AccountResetHeader({ resetProperty }: { resetProperty: AccountResetProperty }) {
  const { t } = useTranslation()
  return (
    <>
      <DialogTitle variant="h2">
        {t(isAboutId(resetProperty) ? 'RESET_UPDATE_ORVENDA_ID' : 'RESET_UPDATE_DISPLAY_NAME')}
      </DialogTitle>
      <UISpacer h={20} />
      <UIText variant="h4" weight="medium" color="dark">
        <Trans
          i18nKey={REASONS[resetProperty]}
          components={{
            GUIDELINES_LINK: <UILink href={EXTERNAL_LINKS.PLAYER_GUIDELINES_URL} className={styles.link} />,
            HELP_SHIFT_LINK: (
              <UILink href={EXTERNAL_LINKS.CONTACT_SUPPORT_HELP_URL} className={styles.link} />
            ),
          }}
        />
      </UIText>
    </>
  )
}
