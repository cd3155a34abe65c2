import { createContext, useContext } from 'react'
import { type ClubPermission, hasClubPermission } from './ClubPermission'

/** The club's `myPermissions`. Nothing is allowed while they load, or outside of a club. */
export const ClubPermissionsContext = createContext<readonly string[]>([])

/** What the person may do in the club around a component. */
export function useClubPermissions() {
  const permissions = useContext(ClubPermissionsContext)
  return { hasPermission: (permission: ClubPermission) => hasClubPermission(permissions, permission) }
}
