import type { ReactNode } from 'react'
import { loadWithRetry } from '../loading/loadWithRetry'
import { logError } from '../reporting/logError'
import { AppPermissionContext, type AppPermissions } from './AppPermissionContext'

/** The permission plugins load on the first request. If that fails, the permission counts as refused. */
async function ask<Answer>(question: (permissions: AppPermissions) => Promise<Answer>, refusal: Answer) {
  try {
    return await question((await loadWithRetry(() => import('./appPermissions'))).appPermissions)
  } catch (error) {
    logError('appPermissions', 'ask', 'AppPermissionProvider', error)
    return refusal
  }
}

const permissions: AppPermissions = {
  getPermissionState: (...kind) => ask(({ getPermissionState }) => getPermissionState(...kind), 'denied'),
  hasPermission: (...kind) => ask(({ hasPermission }) => hasPermission(...kind), false),
  requestPermission: (kind) => ask(({ requestPermission }) => requestPermission(kind), 'denied'),
}

export const AppPermissionProvider = ({ children }: { children: ReactNode }) => (
  <AppPermissionContext value={permissions}>{children}</AppPermissionContext>
)
