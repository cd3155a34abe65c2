import { HttpRefusal } from '../../graphql/HttpRefusal'
import type { Route } from '../../subject'
import type { Accounts } from '../accounts'
import { findAccessDenial } from '../findAccessDenial'
import { findSession, openSession } from '../sessions'
import { ageGate } from './ageGate'
import { findPlayer } from './findPlayer'
import { getRequiredQueryValues } from './getRequiredQueryValues'
import { providerPage } from './providerPage'

/** The ids of the people behind the tokens of the simulated phone. The second one has no account until they sign in. */
const SHARED_LOGINS = new Map([
  ['simulated-known-player', 'bruno'],
  ['simulated-new-player', 'player-of-a-game'],
])

const openPhoneSession = (accounts: Accounts, personId: string): string =>
  openSession(accounts, personId, 'phone').sessionToken

function signIn(accounts: Accounts, personId: string): Response {
  const person = findPlayer(accounts, personId)
  const denial = findAccessDenial(person)
  if (denial) return new Response(denial.signIn, { status: 403 })
  return Response.json({ token: openPhoneSession(accounts, person.id) })
}

/** "null" stands for somebody who was never asked. */
function checkBirthday(birthday: string): void {
  if (birthday !== 'null' && Number.isNaN(Date.parse(birthday))) {
    throw new HttpRefusal(400, `"${birthday}" is no birthday`)
  }
}

function readState(state: string): { birthday: string | null } {
  try {
    return JSON.parse(atob(state))
  } catch {
    throw new HttpRefusal(400, 'The state is no JSON in base64')
  }
}

/** The simulated phone's codes are "simulated-google-code" and, for people other than the first, "…-code-bruno". */
const callback =
  (provider: string): Route =>
  (request, { accounts }) => {
    const { code, state } = getRequiredQueryValues(request, 'code', 'state', 'isStandalone')
    checkBirthday(String(readState(state).birthday))
    const start = `simulated-${provider}-code`
    if (!code.startsWith(start)) throw new HttpRefusal(400, 'The provider does not know this code')
    return signIn(accounts, code.slice(start.length + 1) || accounts.people[0]!.id)
  }

export const signInRoutes: Record<string, Route> = {
  '/agelevel': ageGate,

  '/auth/google/login': providerPage('google'),
  '/auth/facebook/login': providerPage('facebook'),
  '/auth/apple/login': providerPage('apple'),

  '/auth/google/callback': callback('google'),
  '/auth/facebook/standalone_callback': callback('facebook'),
  '/auth/apple/callback': callback('apple'),
  '/auth/apple/code_callback': callback('apple'),

  '/auth/shared_login/validate': (request, { accounts }) => {
    const { token } = getRequiredQueryValues(request, 'token', 'deviceId')
    const playerId = SHARED_LOGINS.get(token)
    const hasQuillmarAccount = accounts.people.some(({ id }) => id === playerId)
    return Response.json({
      validToken: playerId !== undefined,
      jolAccountId: hasQuillmarAccount ? playerId : '',
      hasQuillmarAccount,
    })
  },

  '/auth/shared_login/login': (request, { accounts }) => {
    const { token, birthday } = getRequiredQueryValues(request, 'token', 'deviceId', 'email', 'birthday')
    checkBirthday(birthday)
    const playerId = SHARED_LOGINS.get(token)
    if (!playerId) throw new HttpRefusal(400, 'No game has given out this login')
    return signIn(accounts, playerId)
  },

  '/auth/refresh_token': (request, { accounts }) => {
    const { t } = getRequiredQueryValues(request, 'provider', 't')
    return Response.json({ token: openPhoneSession(accounts, findSession(accounts, t).personId) })
  },

  '/embed/token_signin': (request, { accounts }) => {
    const { t } = getRequiredQueryValues(request, 't')
    return Response.json({ LoginToken: openPhoneSession(accounts, findSession(accounts, t).personId) })
  },
}
