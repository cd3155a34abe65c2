import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import { EDITION_LOGO_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { LinkingCard } from './LinkingCard'
import styles from './OAuthSignInView.module.css'

const SignupOrLoginDialog = lazyPart(() =>
  import('@/accounts/sign-in/SignupOrLoginDialog').then(({ SignupOrLoginDialog }) => ({
    default: SignupOrLoginDialog,
  })),
)

const doNothing = () => {}

/** Asks people to sign in. The provider's page leads them back to this address. */
export function OAuthSignInView() {
  const { t } = useTranslation()
  const signIn = useDialog((_, controls) => (
    <SignupOrLoginDialog
      {...controls}
      mode="authenticate"
      // Only a sign-in on the phone calls these.
      showPermanentBanDialog={doNothing}
      showSuspensionDialog={doNothing}
      showGeneralAuthErrorDialog={doNothing}
    />
  ))
  const begin = async () => {
    // If this fails, opening the dialog says so.
    await SignupOrLoginDialog.preload().catch(doNothing)
    signIn.open()
  }
  const footer = (
    <footer className={styles.footer}>
      <p className={styles.help}>
        <UIText weight="medium" color="dark">
          {t('NEED_HELP')}
        </UIText>
        <UILink href={EXTERNAL_LINKS.HELP_CENTER_URL} className={styles.support}>
          <UIText weight="medium" color="dark">
            {toTitleCase(t('GET_SUPPORT'))}
          </UIText>
        </UILink>
      </p>
      <UIImage src={EDITION_LOGO_SVG} alt={t('LOGO')} width={70} height={60} />
    </footer>
  )
  return (
    <LinkingCard footer={footer}>
      <h1>
        <UIText variant="h1" weight="extraBold" color="dark">
          {t('QUILLMAR')}
        </UIText>
      </h1>
      <UISpacer h={12} />
      <UIText color="dark">{t('DISCORD_SIGN_IN_TO_CONTINUE_LINKING')}</UIText>
      <UISpacer h={32} />
      <UIAsyncButton expand="block" onClick={begin}>
        {t('SIGN_IN')}
      </UIAsyncButton>
      {signIn.dialog}
    </LinkingCard>
  )
}
