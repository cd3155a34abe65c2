import { UrlAction } from '@/core/navigation/routes/UrlAction'
import { UrlActionListener } from '@/core/navigation/url-actions/UrlActionListener'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'

/** Opens the profile that an address asks for, whatever page is in front. */
export function ViewUserActionHandler() {
  const { viewUser } = useUserProfileDialog()
  return (
    <UrlActionListener
      isActive
      onNewAction={(name, { userId }) => {
        if (name !== UrlAction.VIEW_USER) return false
        if (typeof userId === 'string') viewUser(userId)
        return true
      }}
    />
  )
}
