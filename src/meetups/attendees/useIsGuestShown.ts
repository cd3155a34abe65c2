import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useEventRenderer } from '../actions/EventRendererContext'

/**
 * Hides guests from people whom they have blocked, who would otherwise learn where and when to find them. Only hosts,
 * who are responsible for their meetup, see everybody.
 */
export function useIsGuestShown(): (guest: { readonly id: string }) => boolean {
  const { event, me } = useEventRenderer()
  const { hasUserBlockedMe } = useBlockedUsers()
  return ({ id }) => event.creator.id === me?.id || !hasUserBlockedMe(id)
}
