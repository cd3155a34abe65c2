import { useEffect, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { toTitleCase } from '@/core/text/toTitleCase'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { classNames } from '@/ui/classNames'
import { EDITION_LOGO_SVG } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useHasNotice } from '../moderation/AccountViolationsContext'
import type { SignInMode } from '../sign-in/SignInChoices'
import styles from './LandingPage.module.css'
import startPage from './startPage.module.css'
import { useEntrySequence } from './useEntrySequence'
import { Welcome } from './Welcome'

const LandingDialogs = lazyPart(() => import('./LandingDialogs'))

const REASONS = {
  offline: 'APP_OFFLINE_EXPLANATION',
  outOfReach: 'APP_OUT_OF_REACH_EXPLANATION',
  signedOut: 'SIGNED_OUT_EXPLANATION',
} as const

export interface LandingPageProps {
  appOutOfDate: boolean
  /** The person has agreed to an earlier version of the terms, and needs to accept the new one. */
  needsToViewUpdatedTOS: boolean
  needsToViewUpdatedPrivacyPolicy: boolean
  /**
   * Why somebody who was already in the app is here. Either the backend can't be reached, and the app opens by itself
   * as soon as it can, or the backend has ended their session.
   */
  reason?: keyof typeof REASONS
  /** Opens the app after a sign-in. Rejects when the backend does not know the session. */
  finishAuthAndProceedToApp: () => Promise<void>
}

/** Shown to everybody who is not signed in, or who first has to update the app or agree to new terms. */
export function LandingPage(props: LandingPageProps) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const sequence = useEntrySequence()
  const hasNotice = useHasNotice()
  const [hasDialogs, setHasDialogs] = useState(false)
  /** A ban or a suspension has ended the session. Signing in again would not help. */
  const [isKeptOut] = useState(hasNotice)

  // Waits until the notice of a ban is closed: a dialog that opens by itself would cover it.
  useEffect(() => {
    if (hasNotice) return
    const show = () => setHasDialogs(true)
    // If the download fails, the page still works, and the next press of a button tries again.
    LandingDialogs.preload().then(show, () => {})
  }, [hasNotice])

  /** The button stays busy until its dialog can open. */
  const begin = async (mode: SignInMode) => {
    try {
      await Promise.all([sequence.beginLoginFlow(mode), LandingDialogs.preload()])
      setHasDialogs(true)
    } catch (error) {
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      throw error
    }
  }

  return (
    <main className={classNames('start-page', startPage.page)}>
      <Welcome text={props.reason && !isKeptOut ? t(REASONS[props.reason]) : undefined} />
      <div className={startPage.entry}>
        <UIAsyncButton expand="block" onClick={() => begin('signup')}>
          {t('SIGN_UP')}
        </UIAsyncButton>
        <UISpacer h={14} />
        <UIText weight="medium" color="dark">
          {t('ALREADY_HAVE_AN_ACCOUNT')}
        </UIText>
        <UIAsyncButton
          expand="block"
          fill="clear"
          color="dark"
          className={styles.signIn}
          onClick={() => begin('authenticate')}
        >
          {t('SIGN_IN')}
        </UIAsyncButton>
      </div>
      <footer className={classNames(startPage.footer, styles.footer)}>
        <p className={styles.help}>
          <UIText variant="h4" weight="medium" color="white">
            {t('NEED_HELP')}
          </UIText>
          <UILink href={EXTERNAL_LINKS.HELP_CENTER_URL} className={styles.support}>
            <UIText variant="h4" weight="medium" color="white">
              {toTitleCase(t('GET_SUPPORT'))}
            </UIText>
          </UILink>
        </p>
        <UIImage
          src={EDITION_LOGO_SVG}
          alt={t('LOGO')}
          className={startPage.edition}
          width={70}
          height={60}
        />
      </footer>
      {hasDialogs && <LandingDialogs {...props} sequence={sequence} />}
    </main>
  )
}
