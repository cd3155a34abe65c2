import type { Person } from './people'

/** How a person is told that they may not use the app, in each of the ways in which clients hear of it. */
interface AccessDenial {
  /** The text that answers a refused sign-in. */
  signIn: string
  /** The JSON that answers every other request. */
  request: object
  /** Keys of the address to which a sign-in page goes back. */
  address: Record<string, unknown>
}

/** Null for everybody who may use the app. */
export function findAccessDenial({ ban, suspension, isOutOfReach }: Person): AccessDenial | null {
  if (ban) {
    const { reasons = [], hasAppealed = false } = ban
    return {
      signIn: `banned:${reasons};hasappealed:${hasAppealed}`,
      request: { isBanned: true, isSuspended: false, reasons },
      address: { isPermanentBan: true, reasons, hasAppealed },
    }
  }
  const expirationMs = new Date(suspension?.until ?? 0).getTime()
  if (suspension && expirationMs > Date.now()) {
    const { reasons = [], hasAppealed = false } = suspension
    const seconds = Math.floor(expirationMs / 1000)
    return {
      signIn: `suspended:${seconds};reasons:${reasons};hasappealed:${hasAppealed}`,
      request: { isBanned: false, isSuspended: true, reasons, expirationMs },
      address: { isSuspended: seconds, reasons, hasAppealed },
    }
  }
  if (!isOutOfReach) return null
  return {
    signIn: 'Access is currently limited',
    request: { isBanned: false, isSuspended: false },
    address: { errorCode: 'unauthorized' },
  }
}
