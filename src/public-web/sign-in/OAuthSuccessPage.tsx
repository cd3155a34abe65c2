import { useEffect, useEffectEvent, useState } from 'react'
import { readTokenParts } from '@/accounts/session/addressTokens'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useNavigate } from '@/core/navigation/useNavigate'
import { TimeMs } from '@/core/time/TimeMs'
import { classNames } from '@/ui/classNames'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import centred from '@/ui/pages/centred.module.css'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './OAuthSuccessPage.module.css'
import { type SignInOutcome, signInChannel, TAKEN } from './signInChannel'

/** By then, the page that waits for the sign-in has stored the session and closed this window. */
const PATIENCE_MS = 7 * TimeMs.SECOND

function readOutcome(search: string): SignInOutcome {
  const [csrfToken, sessionToken] = readTokenParts(search)
  return sessionToken ? { sessionToken, csrfToken } : { refusal: search }
}

/**
 * A sign-in in a separate window ends here. The page that opened the window gets the outcome. If that page is gone,
 * nobody is signed in: anybody can write a link to this one, containing their own session.
 */
export default function OAuthSuccessPage() {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const [outcome] = useState(() => readOutcome(window.location.search))
  const hasTokens = 'csrfToken' in outcome && outcome.csrfToken !== ''
  const [isForgotten, setIsForgotten] = useState(false)

  const handleSessionTokenInUrl = useEffectEvent(() => {
    navigate({ search: '' }, { replace: true })
    if (window.opener) window.opener.postMessage(outcome, window.location.origin)
    else signInChannel.postMessage(outcome)
  })
  useEffect(() => {
    const timer = setTimeout(() => setIsForgotten(true), PATIENCE_MS)
    const leave = ({ data }: MessageEvent) => {
      if (data !== TAKEN) return
      // If a browser keeps the window open, it continues to show the success.
      if (hasTokens) clearTimeout(timer)
      window.close()
    }
    signInChannel.addEventListener('message', leave)
    handleSessionTokenInUrl()
    return () => {
      signInChannel.removeEventListener('message', leave)
      clearTimeout(timer)
    }
  }, [hasTokens])

  if ('refusal' in outcome && !isForgotten) return <UIDelayedSpinner />
  const isSuccess = hasTokens && !isForgotten
  return (
    <main className={classNames(centred.column, styles.page)}>
      <h1>
        <UIText variant="h3" weight="semiBold" color="dark">
          {t(isSuccess ? 'SUCCESS' : 'SORRY_SOMETHING_WENT_WRONG')}
        </UIText>
      </h1>
      {!isSuccess && (
        <>
          <UISpacer h={8} />
          <UIText color="dark">{t('CLOSE_THIS_PAGE_AND_TRY_AGAIN')}</UIText>
        </>
      )}
    </main>
  )
}
