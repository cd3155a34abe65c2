import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { onNetworkRecovery } from '@/core/http/networkRecoveries'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { storedSession } from '@/core/session/storedSession'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { getDuration } from '@/ui/motion/motion'
import { usePresence } from '@/ui/motion/usePresence'
import { useUINav } from '@/ui/slides/UINavContext'
import { getPortalAddress } from './getPortalAddress'
import { refreshIDPortalFields } from './refreshIDPortalFields'
import styles from './UserEditPageIDPortal.module.css'

/**
 * People edit their name, picture and games on the account portal, which is another site. Its page loads in a frame
 * while the settings are open, and is kept when the person goes back to them.
 */
export default function UserEditPageIDPortal() {
  const { t, i18n } = useTranslation()
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const isShown = usePresence(isInteractive, getDuration(useUINav().animationSpringConfig))

  useEffect(() => {
    if (!isShown) return
    return () => void refreshIDPortalFields(environment)
  }, [environment, isShown])

  const [address, setAddress] = useState<string | null>()
  useEffect(() => {
    if (address !== undefined) return
    const open = async () => {
      const { sessionToken } = await storedSession.read()
      setAddress(sessionToken ? getPortalAddress(sessionToken, i18n.language) : null)
    }
    if (navigator.onLine) return void open()
    const stopWaiting = onNetworkRecovery(() => {
      stopWaiting()
      open()
    })
    return stopWaiting
  }, [address, i18n])
  /** Without a network, the frame loads the browser's error page instead, which nobody could leave. */
  const waitForNetwork = () => {
    if (!navigator.onLine) setAddress(undefined)
  }

  if (address)
    return (
      <iframe
        src={address}
        title={t('PROFILE')}
        hidden={!isShown}
        onLoad={waitForNetwork}
        className={styles.frame}
      />
    )
  // The stored session is still being read.
  const isComing = address === undefined && navigator.onLine
  if (isComing || !isShown) return null
  return <ErrorPanel errorMessage={t('SORRY_WE_HAD_TROUBLE_LOADING_PROFILE')} />
}
