import { type PropsWithChildren, useEffect, useState } from 'react'
import { loadStandaloneSettings } from './loadStandaloneSettings'
import { StandaloneSettingsContext, UNKNOWN_SETTINGS } from './StandaloneSettingsContext'

export function StandaloneSettingsProvider({ children }: PropsWithChildren) {
  const [settings, setSettings] = useState(UNKNOWN_SETTINGS)
  useEffect(() => {
    loadStandaloneSettings().then(setSettings)
  }, [])
  return <StandaloneSettingsContext value={settings}>{children}</StandaloneSettingsContext>
}
