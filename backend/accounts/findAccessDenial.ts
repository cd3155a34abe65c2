import type { Person } from './people'

/** What a client gets when a person may not use the app, in each place where clients look for it. */
interface AccessDenial {
  /** The text that answers a refused sign-in. */
  signIn: string
  /** The JSON that answers every other request. */
  request: object
  /** Keys for the query of the address to which the sign-in page returns. */
  address: Record<string, unknown>
}

/** Null for everybody who may use the app. */
export function findAccessDenial({ ban, suspension, isInUnsupportedRegion }: Person): AccessDenial | null {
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
  if (!isInUnsupportedRegion) return null
  return {
    signIn: 'Access is currently limited',
    request: { isBanned: false, isSuspended: false },
    address: { errorCode: 'unauthorized' },
  }
}
