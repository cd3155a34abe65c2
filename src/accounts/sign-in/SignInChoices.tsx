import { withHelpCenterLanguage } from '@/core/i18n/outsideLinks'
import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { classNames } from '@/ui/classNames'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import entryDialog from '../entryDialog.module.css'
import { AuthProviderIcon } from './AuthProviderIcon'
import { getOfferedProviders } from './getOfferedProviders'
import { LoginFooterLinks } from './LoginFooterLinks'
import type { AuthProviderName } from './OAuthContext'
import styles from './SignInChoices.module.css'

const TEXTS = {
  signup: {
    title: 'SIGN_UP',
    terms: 'SIGN_UP_TOS',
    apple: 'SIGN_UP_WITH_APPLE',
    facebook: 'CONTINUE_WITH_FACEBOOK',
    google: 'SIGN_UP_WITH_GOOGLE',
  },
  authenticate: {
    title: 'SIGN_IN',
    terms: 'SIGN_IN_TOS',
    apple: 'SIGN_IN_WITH_APPLE',
    facebook: 'CONTINUE_WITH_FACEBOOK',
    google: 'SIGN_IN_WITH_GOOGLE',
  },
} as const

export type SignInMode = keyof typeof TEXTS

interface Props {
  mode: SignInMode
  signIn: (provider: AuthProviderName) => unknown
  isDisabled?: boolean
  /** Why the last attempt failed. */
  problem?: string
  className?: string
}

/** The ways to sign in that a person can choose from. */
export function SignInChoices({ mode, signIn, isDisabled, problem, className }: Props) {
  const { t } = useTranslation()
  const texts = TEXTS[mode]
  return (
    <div className={classNames(entryDialog.content, className)}>
      <DialogTitle variant="h2" weight="extraBold">
        {toTitleCase(t(texts.title))}
      </DialogTitle>
      {problem ? (
        <div role="alert" className={styles.problem}>
          <UIText color="danger">{problem}</UIText>
        </div>
      ) : (
        <UISpacer h={50} />
      )}
      <div className={styles.providers}>
        {getOfferedProviders().map((provider) => (
          <UIAsyncButton
            key={provider}
            color="dark"
            expand="block"
            className={classNames(styles.provider, styles[provider])}
            disabled={isDisabled}
            onClick={() => signIn(provider)}
            btnContentClassName={styles.label}
            uiButtonSlots={<AuthProviderIcon provider={provider} mode="button" />}
          >
            {toTitleCase(t(texts[provider]))}
          </UIAsyncButton>
        ))}
      </div>
      <UISpacer h={40} />
      <UIText variant="body2" color="medium">
        <Trans
          i18nKey={texts.terms}
          components={{
            LINK: (
              <UILink
                href={withHelpCenterLanguage(EXTERNAL_LINKS.TERMS_OF_SERVICE_URL)}
                className={styles.link}
              />
            ),
          }}
        />
      </UIText>
      <UISpacer h={24} />
      <UILink href={EXTERNAL_LINKS.OTHER_SIGN_IN_WAYS_HELP_URL} className={styles.link}>
        <UIText variant="body2" color="medium">
          {t('NEED_OTHER_WAYS_TO_SIGN_IN')}
        </UIText>
      </UILink>
      <UISpacer h={32} />
      <LoginFooterLinks />
    </div>
  )
}
