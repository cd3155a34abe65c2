import { capitalize, escape as escapeHtml } from 'es-toolkit'
import type { Route } from '../../subject'
import type { Accounts } from '../accounts'
import { findAccessDenial } from '../findAccessDenial'
import type { Person } from '../people'
import { openSession } from '../sessions'
import { findPlayer } from './findPlayer'

const STYLE = `
  body { margin: 0; background: #f7fafd; color: #22344f; font: 16px/1.4 system-ui, sans-serif }
  main { box-sizing: border-box; max-width: 420px; margin: auto; padding: 40px 20px }
  h1 { margin: 0; font-size: 24px }
  p { margin: 4px 0 24px; color: #5a6b84; text-wrap: balance }
  button {
    display: grid; grid-template-columns: 48px 1fr; column-gap: 14px; align-items: center;
    width: 100%; margin-top: 8px; padding: 10px 14px; text-align: start; font: inherit; color: inherit;
    background: #fff; border: 1px solid #dbe3ec; border-radius: 14px; cursor: pointer;
  }
  button:hover { border-color: #006dc0 }
  button:focus-visible { outline: 2px solid #006dc0; outline-offset: 2px }
  img { grid-row: span 2; width: 48px; height: 48px; border-radius: 50% }
  b { align-self: end }
  small { align-self: start; font-size: 14px; color: #5a6b84 }
`

const drawPerson = ({ id, displayName, purpose }: Pick<Person, 'id' | 'displayName' | 'purpose'>) => `
  <button name="person" value="${escapeHtml(id)}">
    <img src="/images/people/${encodeURIComponent(id)}?size=96" alt="">
    <b>${escapeHtml(displayName)}</b>
    <small>${escapeHtml(purpose)}</small>
  </button>`

const draw = (provider: string, people: Person[]) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>Sign in with ${capitalize(provider)}</title>
<style>${STYLE}</style>
<main>
  <h1>Sign in with ${capitalize(provider)}</h1>
  <p>These people are made up. Who do you want to be?</p>
  <form method="post">
    ${people.map(drawPerson).join('')}
    ${drawPerson({ id: `player-${people.length + 1}`, displayName: 'Somebody else', purpose: 'Gets a new account' })}
  </form>
</main>`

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

/** Simulates the provider's page. It only returns to pages of its own origin, since it gives them the session. */
export const providerPage =
  (provider: string): Route =>
  async (request, { accounts }) => {
    const { searchParams, origin } = new URL(request.url)
    const redirectUrl = searchParams.get('redirectUrl') ?? '/'
    const target = URL.canParse(redirectUrl, origin) && new URL(redirectUrl, origin)
    if (!target || target.origin !== origin) {
      return new Response('This page goes back to its own site only', { status: 400 })
    }
    if (request.method !== 'POST') {
      const headers = { 'Content-Type': 'text/html; charset=utf-8' }
      return new Response(draw(provider, accounts.people), { headers })
    }
    const personId = (await request.formData()).get('person')
    if (!personId) return new Response('Nobody was chosen', { status: 400 })
    for (const [key, value] of Object.entries(createKeys(accounts, String(personId), provider))) {
      target.searchParams.set(key, String(value))
    }
    return new Response(null, { status: 303, headers: { Location: target.href } })
  }
