import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import type { Backend } from '../../../backend/createBackend'
import { goOffline } from '../../../testing/goOffline'
import { signIn, startBackend } from '../../../testing/startBackend'
import OAuthRouteRoot from './OAuthRouteRoot'

const EXCHANGE = 'DiscordIntegration_page_Query'
const LINK = 'LinkDiscordAccountMutation'
const QUESTION = 'Do you want to link your Quillmar account to this Discord account?'
const LINKED = 'Successfully linked your Discord and Quillmar accounts!'
const START_AGAIN = /start again from Discord/

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

/** Chooses an account on Discord's page, and returns the address that this leads to. */
async function authorize(backend: Backend, account: string): Promise<string> {
  const choice = { method: 'POST', body: new URLSearchParams({ account }) }
  const response = await backend.fetch(new Request('http://localhost/discord/authorize', choice))
  return response!.headers.get('Location')!
}

/** Comes back from Discord, by default as Cleo, who has not linked anything yet. */
async function comeBack(account = 'lantern.fox', person = 'cleo') {
  const backend = startBackend()
  signIn(backend, person)
  const address = await authorize(backend, account)
  const open = () =>
    render(
      <BrowserRouter useTransitions={false}>
        <OAuthRouteRoot />
      </BrowserRouter>,
    )
  window.history.replaceState(null, '', address)
  let page = open()
  const user = userEvent.setup()
  return {
    backend,
    user,
    address,
    sayYes: async () => user.click(await screen.findByRole('button', { name: 'Yes' })),
    reload() {
      page.unmount()
      page = open()
    },
    countSent: (name: string) => backend.control.getReceived(name).length,
    getLinked: () => backend.data.connections.get(person).discordUser?.discordUserName,
  }
}

it('links once, however often people tap, and still says so after a reload', async () => {
  const { user, sayYes, reload, countSent, getLinked } = await comeBack()
  await sayYes()
  await screen.findByText(QUESTION)
  reload()
  await sayYes()
  await screen.findByText(QUESTION)
  await user.dblClick(screen.getByRole('button', { name: 'Yes' }))
  await screen.findByText(LINKED)
  expect(screen.queryByRole('button')).toBeNull()
  reload()
  await sayYes()
  await screen.findByText(LINKED)
  expect([getLinked(), countSent(EXCHANGE), countSent(LINK)]).toEqual(['lantern.fox', 1, 1])
})

it.each([
  ['cleo', 'okafor', /already linked with a different/, /Remove the existing connection/],
  ['ada', 'ada.f', /already linked this Quillmar account/, /good to go/],
])('says why %s can’t link "%s", and reports nothing', async (person, account, reason, explanation) => {
  const { sayYes } = await comeBack(account, person)
  await sayYes()
  await screen.findByText(reason)
  expect(screen.getByText(explanation)).toBeTruthy()
  expect(screen.queryByRole('button')).toBeNull()
  expect(console.error).not.toHaveBeenCalled()
})

it('sends people back to Discord when the answer to their code was lost', async () => {
  const { backend, sayYes, reload, address } = await comeBack()
  backend.control.answer(EXCHANGE, { isDone: true, status: 504 })
  await sayYes()
  await screen.findByText(START_AGAIN)
  reload()
  await sayYes()
  await screen.findByText(START_AGAIN)
  const reports = JSON.stringify(vi.mocked(console.error).mock.calls.map(String))
  expect(reports).toContain(EXCHANGE)
  expect(reports).not.toContain(address.split('code=')[1])
})

it('exchanges the code once the network is back', async () => {
  const { sayYes } = await comeBack()
  await screen.findByText('Cleo Marchetti')
  const comeOnline = goOffline()
  await sayYes()
  await screen.findByText(/offline/)
  comeOnline()
  await screen.findByText(QUESTION)
})

it.each([
  ['refused', { body: { data: { linkDiscordAccount: { success: false } } } }],
  ['carried out, but the answer is lost', { isDone: true, status: 504 }],
])('can be tried again when the link is %s', async (_, answer) => {
  const { backend, sayYes, getLinked } = await comeBack()
  await sayYes()
  await screen.findByText(QUESTION)
  backend.control.answer(LINK, answer)
  await sayYes()
  await screen.findByText('Failed to link accounts.')
  expect(screen.getByText(QUESTION)).toBeTruthy()
  await sayYes()
  await screen.findByText(LINKED)
  expect(getLinked()).toBe('lantern.fox')
})

it.each([
  ['the code is', EXCHANGE, 1],
  ['the link is', LINK, 2],
])('starts again if another tab signs somebody else in while %s on its way', async (_, name, taps) => {
  const { backend, sayYes, countSent } = await comeBack()
  const release = backend.control.hold(name)
  for (let tap = 0; tap < taps; tap++) {
    await sayYes()
    if (tap < taps - 1) await screen.findByText(QUESTION)
  }
  await waitFor(() => expect(countSent(name)).toBe(1))
  signIn(backend, 'greta')
  act(() => {
    window.dispatchEvent(new StorageEvent('storage', { key: 'CapacitorStorage.sessionToken' }))
  })
  await screen.findByText('Greta Novak')
  release()
  await sayYes()
  await screen.findByText(START_AGAIN)
  expect(screen.queryByText('Accounts linked!')).toBeNull()
})

it('shows nothing to somebody who is signed in but brings no code, and sends nothing to the backend', async () => {
  const { backend, reload } = await comeBack()
  await screen.findByText('Cleo Marchetti')
  backend.control.received.length = 0
  window.history.replaceState(null, '', '/oauth/discord')
  reload()
  await act(async () => {})
  expect(document.body.textContent).toBe('')
  expect(backend.control.received).toEqual([])
})
