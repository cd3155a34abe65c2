import { capitalize } from 'es-toolkit'
import { choicePage } from '../../site/choicePage'
import type { Route } from '../../subject'
import type { Accounts } from '../accounts'
import { findAccessDenial } from '../findAccessDenial'
import type { Person } from '../people'
import { openSession } from '../sessions'
import { findPlayer } from './findPlayer'

const draw = (provider: string, people: Person[]) =>
  choicePage({
    title: `Sign in with ${capitalize(provider)}`,
    question: 'These people are made up. Who do you want to be?',
    field: 'person',
    choices: [
      ...people.map(({ id, displayName, purpose }) => ({ value: id, name: displayName, details: purpose })),
      { value: `player-${people.length + 1}`, name: 'Somebody else', details: 'Gets a new account' },
    ],
  })

/** The keys that the app reads from the address when the person returns to it. */
function createKeys(accounts: Accounts, id: string, provider: string): Record<string, unknown> {
  const player = findPlayer(accounts, id)
  const denial = findAccessDenial(player)
  if (denial) return denial.address
  const { sessionToken, csrfToken } = openSession(accounts, player.id)
  return {
    token: sessionToken,
    state: btoa(JSON.stringify({ CsrfToken: csrfToken })),
    loginProvider: provider,
  }
}

/** Simulates the provider's page. It leads back only to pages on its own host, since it gives them the session. */
export const providerPage =
  (provider: string): Route =>
  async (request, { accounts }) => {
    const { searchParams, origin, hostname } = new URL(request.url)
    const redirectUrl = searchParams.get('redirectUrl') ?? '/'
    const target = URL.canParse(redirectUrl, origin) && new URL(redirectUrl, origin)
    if (!target || target.hostname !== hostname) {
      return new Response('This page goes back to its own site only', { status: 400 })
    }
    if (request.method !== 'POST') return draw(provider, accounts.people)
    const personId = (await request.formData()).get('person')
    if (!personId) return new Response('Nobody was chosen', { status: 400 })
    for (const [key, value] of Object.entries(createKeys(accounts, String(personId), provider))) {
      target.searchParams.set(key, String(value))
    }
    return new Response(null, { status: 303, headers: { Location: target.href } })
  }
