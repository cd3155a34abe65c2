import type { ReactNode } from 'react'
import { AppPermissionContext } from './AppPermissionContext'
import { appPermissions } from './appPermissions'

export const AppPermissionProvider = ({ children }: { children: ReactNode }) => (
  <AppPermissionContext value={appPermissions}>{children}</AppPermissionContext>
)
