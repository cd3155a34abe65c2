import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { TimeMs } from '@/core/time/TimeMs'
import { firstQueryValue, parseQuery } from '@/core/url/query'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

/** Reads the ban or suspension that a sign-in page or a game has put into the query when it sent somebody here. */
export function readNotices(search: string) {
  const query = parseQuery(search)
  const get = (key: string) => firstQueryValue(query[key])
  const reasons = get(statementOfReason)
  const notice = {
    reasons: reasons ? [...new Set(String(reasons).split(','))] : [],
    allowAppeal: get(hasAppealed) !== true,
  }
  // "12h" is not a time: read as 12, it would say that the suspension ended in 1970.
  const [suspendedUntil] = /^\d+\b/.exec(String(get(isSuspended))) ?? []
  return {
    ban: { ...notice, isOpen: Boolean(get(isPermanentBan)) },
    suspension: {
      ...notice,
      isOpen: Boolean(get(isSuspended)),
      suspensionExpirationInMs: Number(suspendedUntil) * TimeMs.SECOND,
    },
  }
}
