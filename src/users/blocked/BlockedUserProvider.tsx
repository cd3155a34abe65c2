import { type PropsWithChildren, useMemo } from 'react'
import { graphql } from 'react-relay'
import type { BlockedUserProvider_me$key } from '@/__generated__/BlockedUserProvider_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { BlockedUserContext, type BlockedUsers } from './BlockedUserContext'
import { useBlockedByUpdates } from './useBlockedByUpdates'

/** Reads from the Relay store, so when a push reports a new block, every screen knows of it at once. */
export function BlockedUserProvider({
  children,
  ...props
}: PropsWithChildren<{ me: BlockedUserProvider_me$key }>) {
  const { id, blockedUsers, blockedByUsers } = useFragmentData(
    graphql`
      fragment BlockedUserProvider_me on User {
        id
        blockedUsers {
          id
        }
        blockedByUsers {
          id
        }
      }
    `,
    props.me,
  )
  useBlockedByUpdates(id)

  const value = useMemo<BlockedUsers>(() => {
    const blocked = new Set(blockedUsers.map(({ id }) => id))
    const blockedBy = new Set(blockedByUsers.map(({ id }) => id))
    return { isUserBlocked: (id) => blocked.has(id), hasUserBlockedMe: (id) => blockedBy.has(id) }
  }, [blockedUsers, blockedByUsers])
  return <BlockedUserContext value={value}>{children}</BlockedUserContext>
}
