import type { ReactNode } from 'react'
import { loadPatiently } from '@/core/loading/loadPatiently'
import { AppPermissionContext, type AppPermissions } from './AppPermissionContext'

/** The plugins behind a permission come with the first question about one. */
const load = async () => (await loadPatiently(() => import('./appPermissions'))).appPermissions

const permissions: AppPermissions = {
  getPermissionState: async (...question) => (await load()).getPermissionState(...question),
  hasPermission: async (...question) => (await load()).hasPermission(...question),
  requestPermission: async (...question) => (await load()).requestPermission(...question),
}

export const AppPermissionProvider = ({ children }: { children: ReactNode }) => (
  <AppPermissionContext value={permissions}>{children}</AppPermissionContext>
)
