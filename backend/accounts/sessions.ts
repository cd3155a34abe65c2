import { randomUUID } from 'node:crypto'
import { HttpRefusal } from '../graphql/HttpRefusal'
import type { Accounts } from './accounts'
import type { Person } from './people'

export interface Session {
  person: Person
  sessionToken: string
  /** Empty for sessions of the phone app, which send no CSRF header. */
  csrfToken: string
}

/** Signs a made-up person in, in a browser or on the phone app. */
export function openSession(
  { people, sessions }: Accounts,
  id: string,
  on: 'web' | 'phone' = 'web',
): Session {
  const person = people.find((person) => person.id === id)
  if (!person) throw new Error(`Nobody has the id "${id}"`)
  const session = { person, sessionToken: randomUUID(), csrfToken: on === 'web' ? randomUUID() : '' }
  sessions.push(session)
  return session
}

/** Who is calling; nobody without a token. */
export function findCaller({ sessions }: Accounts, { headers }: Request): Person | null {
  const authorization = headers.get('Authorization')
  if (!authorization) return null
  const session = sessions.find(({ sessionToken }) => authorization === `Bearer ${sessionToken}`)
  if (!session) throw new HttpRefusal(401, 'This session has ended')
  if (session.csrfToken && headers.get('X-Csrf-Token') !== session.csrfToken) {
    throw new HttpRefusal(403, 'The CSRF token is not that of the session')
  }
  return session.person
}
