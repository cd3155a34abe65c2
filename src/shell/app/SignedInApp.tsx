import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useAuthProvider } from '@/accounts/session/AuthContext'
import { SignedInPerson } from './SignedInPerson'

/** The app of a signed-in person. While it shows, a refused request ends the session. */
export function SignedInApp() {
  const { t } = useTranslation()
  const { listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken } =
    useAuthProvider()
  useEffect(() => {
    listenFor401Responses()
    listenForNoToken()
    return () => {
      stopListeningFor401s()
      stopListeningForNoToken()
    }
  }, [listenFor401Responses, stopListeningFor401s, listenForNoToken, stopListeningForNoToken])
  return <SignedInPerson headline={t('QUILLMAR')} />
}
