import { createContext, useContext } from 'react'

export interface AppUpdate {
  /** Looks for a newer version of the app's pages and offers to download it. */
  showAppUpdateDialog(): void
}

export const AppUpdateContext = createContext<AppUpdate>({ showAppUpdateDialog: () => {} })

export const useAppUpdate = (): AppUpdate => useContext(AppUpdateContext)
