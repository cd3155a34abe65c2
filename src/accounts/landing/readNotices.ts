import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { TimeMs } from '@/core/time/TimeMs'
import { firstQueryValue, parseQuery } from '@/core/url/query'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

/** Reads the ban or suspension that a sign-in page puts into the query when it sends the person back. */
export function readNotices(search: string) {
  const query = parseQuery(search)
  const get = (key: string) => firstQueryValue(query[key])
  const reasons = get(statementOfReason)
  const notice = {
    reasons: reasons ? [...new Set(String(reasons).split(','))] : [],
    allowAppeal: get(hasAppealed) !== true,
  }
  const suspendedUntil = Number.parseInt(String(get(isSuspended)), 10) || 0
  return {
    ban: { ...notice, isOpen: Boolean(get(isPermanentBan)) },
    suspension: {
      ...notice,
      isOpen: Boolean(get(isSuspended)),
      suspensionExpirationInMs: suspendedUntil * TimeMs.SECOND,
    },
  }
}
