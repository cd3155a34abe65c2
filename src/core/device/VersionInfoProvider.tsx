import { App } from '@capacitor/app'
import { type PropsWithChildren, useEffect, useState } from 'react'
import { isWebOrEmbedded } from '../platform/platform'
import { logError } from '../reporting/logError'
import { type VersionInfo, VersionInfoContext } from './VersionInfoContext'

export function VersionInfoProvider({ children }: PropsWithChildren) {
  const [versionInfo, setVersionInfo] = useState<VersionInfo>({ appVersion: '', isLoaded: isWebOrEmbedded })

  useEffect(() => {
    if (isWebOrEmbedded) return
    App.getInfo()
      .catch((error) => {
        logError('getInfo', 'getInfo', 'VersionInfoProvider', error)
        return { version: '' }
      })
      .then(({ version }) => setVersionInfo({ appVersion: version, isLoaded: true }))
  }, [])

  return <VersionInfoContext value={versionInfo}>{children}</VersionInfoContext>
}
