import { randomUUID } from 'node:crypto'
import { HttpRefusal } from '../graphql/HttpRefusal'
import type { Accounts } from './accounts'
import { findAccessDenial } from './findAccessDenial'
import { getPerson, type Person } from './people'

export interface Session {
  personId: string
  sessionToken: string
  /** Empty for sessions of the phone app, which send no CSRF header. */
  csrfToken: string
}

/** Signs in a made-up person, in a browser or in the phone app. */
export function openSession(
  { people, sessions }: Accounts,
  personId: string,
  on: 'web' | 'phone' = 'web',
): Session {
  const { id } = getPerson(people, personId)
  const session = { personId: id, sessionToken: randomUUID(), csrfToken: on === 'web' ? randomUUID() : '' }
  sessions.push(session)
  return session
}

/** Finds a session and its person. Throws if it has ended, or if the person may not use the app. */
export function findSession({ people, sessions }: Accounts, token: string): Session & { person: Person } {
  const session = sessions.find(({ sessionToken }) => sessionToken === token)
  const person = people.find(({ id }) => id === session?.personId)
  if (!session || !person) throw new HttpRefusal(401, 'This session has ended')
  const denial = findAccessDenial(person)
  if (denial) throw new HttpRefusal(403, denial.signIn, denial.request)
  return { ...session, person }
}

/** The person who sends a request; null without a token. */
export function findCaller(accounts: Accounts, { headers }: Request): Person | null {
  const authorization = headers.get('Authorization')
  if (!authorization) return null
  const [, token = ''] = /^Bearer (.+)$/.exec(authorization) ?? []
  const { person, csrfToken } = findSession(accounts, token)
  if (csrfToken && headers.get('X-Csrf-Token') !== csrfToken) {
    throw new HttpRefusal(403, 'The CSRF token is not that of the session')
  }
  return person
}
