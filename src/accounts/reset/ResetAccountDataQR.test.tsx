import { screen, waitFor } from '@testing-library/react'
import { afterAll, expect, it, vi } from 'vitest'
import { createResetState } from '../../../backend/accounts/reset/ResetData'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { signIn, startBackend } from '../../../testing/startBackend'
import ResetAccountDataQR from './ResetAccountDataQR'

// Hoisted above the imports, since modules check at import whether they run in a game.
const game = await vi.hoisted(async () => {
  const { installSimulatedGame } = await import('../../../backend/simulated/game/installSimulatedGame')
  return installSimulatedGame(window, 'MRL')
})
afterAll(() => game.remove())

const SAVE = 'UpdateUserForAccountResetMutation'
const ACKNOWLEDGE = 'UpdateAcknowledgedResetMutation'

/** Opens the page as Oskar, who has lost an offensive id. The options choose another person or other reset data. */
function open({ as = 'oskar', reset }: { as?: string; reset?: Parameters<typeof createResetState>[0] } = {}) {
  const backend = startBackend()
  signIn(backend, as)
  if (reset) backend.control.changePerson(as, createResetState(reset))
  const proceed = vi.fn(async () => {})
  const getSent = (name: string) => backend.control.getReceived(name).map(({ variables }) => variables.input)
  return {
    ...renderWithBackend(<ResetAccountDataQR proceedToNextSequenceInApp={proceed} />, backend),
    proceed,
    getSent,
  }
}

const findField = (name: string) => screen.findByRole('textbox', { name })
const getButton = (name: string) => screen.getByRole('button', { name })

it('trims a new id, and then opens the app even if the reset can’t be acknowledged', async () => {
  const { backend, user, proceed, getSent } = open()
  await user.type(await findField('Tessary Explore ID'), ' Oskar7 ')
  await user.click(getButton('OK'))
  expect(await screen.findByText('Repeated violations', { exact: false })).toBeTruthy()
  expect(getSent(SAVE)).toEqual([{ orvendaId: 'Oskar7', displayName: 'Oskar Lund' }])
  expect(proceed).not.toHaveBeenCalled()

  backend.control.answer(ACKNOWLEDGE, { errors: [{ message: 'Not now' }] })
  await user.click(getButton('Close'))
  await waitFor(() => expect(proceed).toHaveBeenCalledOnce())
  expect(getSent(ACKNOWLEDGE)).toEqual([{ isOrvendaId: true, isDisplayName: true, isPhoto: false }])
})

it('lets people keep the id that they were given', async () => {
  const { user, proceed, getSent } = open({ as: 'pilar' })
  expect((await findField('Tessary Explore ID')).getAttribute('placeholder')).toBe('pilar')
  await user.click(getButton('OK'))
  await waitFor(() => expect(proceed).toHaveBeenCalledOnce())
  expect([getSent(SAVE), getSent(ACKNOWLEDGE).length]).toEqual([[], 1])
})

it('sends an id together with the name that is asked for next, and goes back to the id if it is refused', async () => {
  const { user, getSent } = open({
    reset: { orvendaId: { isAbuse: false }, displayName: { isAbuse: false } },
  })
  await user.type(await findField('Tessary Explore ID'), 'ada')
  await user.click(getButton('OK'))
  await user.type(await findField('DISPLAY NAME'), 'Oskar')
  expect(getSent(SAVE)).toEqual([])
  await user.click(getButton('OK'))

  const field = await findField('Tessary Explore ID')
  expect(screen.getByText('This Tessary Explore ID is not available. Please choose another.')).toBeTruthy()
  await user.type(field, '1815')
  expect(screen.queryByText('not available', { exact: false })).toBeNull()
  await user.click(getButton('OK'))
  await findField('DISPLAY NAME')
  await user.click(getButton('OK'))
  expect(await screen.findByText('Your account is up to date')).toBeTruthy()
  expect(getSent(SAVE)).toEqual([
    { orvendaId: 'ada', displayName: 'Oskar' },
    { orvendaId: 'ada1815', displayName: 'Oskar' },
  ])
})

it('lets people change an offensive name where they are, and then the id, since either may be refused', async () => {
  const { user } = open({ reset: { orvendaId: { isAbuse: true }, displayName: { isAbuse: true } } })
  await user.type(await findField('Tessary Explore ID'), 'idiot')
  await user.click(getButton('OK'))
  await user.type(await findField('DISPLAY NAME'), 'Stupid')
  await user.click(getButton('OK'))
  expect(await screen.findByText('Name contains language', { exact: false })).toBeTruthy()
  await user.type(await findField('DISPLAY NAME'), 'Oskar')
  await user.click(getButton('OK'))
  expect(await findField('Tessary Explore ID')).toBeTruthy()
  expect(screen.getByText('Name contains language', { exact: false })).toBeTruthy()
})

it.each([
  [1010, '3 to 15 characters long'],
  [203, 'No spaces'],
  [1014, 'Name contains language'],
  [1023, 'Sorry, something went wrong'],
  [undefined, 'Sorry, something went wrong'],
  [305, ''],
])('shows at the field why a name was refused (%s)', async (code, text) => {
  const { backend, user, getSent } = open({ as: 'dilan' })
  backend.control.answer(SAVE, { errors: [{ message: 'No', extensions: { code } }] })
  await findField('DISPLAY NAME')
  await user.click(getButton('OK'))
  await waitFor(() => expect(getButton('OK').getAttribute('aria-busy')).toBe('false'))
  // With nothing typed, both names are sent unchanged.
  expect(getSent(SAVE)).toEqual([{ orvendaId: 'dilan', displayName: 'Dilan Aydin' }])
  const errors = document.querySelector('[aria-live=assertive]')!
  if (text) expect(errors.textContent).toContain(text)
  else expect(errors.textContent).toBe('')
})

it.each([
  ['presses the button again', ''],
  ['types the name again', 'Dilan'],
])('continues after the app has failed to open, when the person %s', async (_, again) => {
  const { user, proceed, getSent } = open({ as: 'dilan' })
  proceed.mockRejectedValueOnce(new Error('Offline'))
  await user.type(await findField('DISPLAY NAME'), 'Dilan{Enter}')
  await user.click(await screen.findByRole('button', { name: 'Close' }))
  expect(await screen.findByText('Sorry, something went wrong', { exact: false })).toBeTruthy()
  if (again) await user.type(screen.getByRole('textbox'), again)
  await user.click(getButton('OK'))
  await waitFor(() => expect(proceed).toHaveBeenCalledTimes(2))
  expect(getSent(SAVE)).toHaveLength(again ? 2 : 1)
})

it('leads back to the game, and can be tried again when it does not load', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  signIn(backend, 'dilan')
  backend.control.answer('ResetAccountDataQR_Query', { status: 500 })
  const proceed = vi.fn()
  const { user } = renderWithBackend(<ResetAccountDataQR proceedToNextSequenceInApp={proceed} />, backend)
  const retry = await screen.findByRole('button', { name: 'Retry' })
  expect(getButton('Return to Morletta')).toBeTruthy()
  await user.click(retry)
  expect(await findField('DISPLAY NAME')).toBeTruthy()
  expect(proceed).not.toHaveBeenCalled()
})
