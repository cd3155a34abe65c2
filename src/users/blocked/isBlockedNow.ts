import type { Environment } from 'relay-runtime'

/** Whether the person has blocked this user, for code that runs long after it was rendered. */
export function isBlockedNow(environment: Environment, userId: string): boolean {
  let isBlocked = false
  environment.commitUpdate((store) => {
    const blockedUsers = store.getRoot().getLinkedRecord('me')?.getLinkedRecords('blockedUsers') ?? []
    isBlocked = blockedUsers.some((user) => user.getDataID() === userId)
  })
  return isBlocked
}
