import { createContext, useContext } from 'react'

export interface VersionInfo {
  /** The phone app's version. Empty elsewhere, and where the phone can't tell. */
  appVersion: string
  /** False while the phone is still being asked. */
  isLoaded: boolean
}

export const VersionInfoContext = createContext<VersionInfo>({ appVersion: '', isLoaded: true })

export const useVersionInfo = (): VersionInfo => useContext(VersionInfoContext)
