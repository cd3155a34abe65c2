import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { BrowserRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { PublicAuthProvider } from './PublicAuthProvider'
import { type LoginFlowHandle, type PublicLoginFlow, usePublicLoginFlow } from './PublicLoginFlowContext'
// Imported here, so that no test has to wait for this code to load.
import './AuthNotice'
import '@/accounts/sign-in/SignupOrLoginDialog'

let flow: PublicLoginFlow
const Page = () => {
  flow = usePublicLoginFlow()
  return null
}

const open = (address = '/public/meetup/harbour-walk') => {
  window.history.replaceState(null, '', address)
  render(
    <BrowserRouter useTransitions={false}>
      <PublicAuthProvider>
        <Page />
      </PublicAuthProvider>
    </BrowserRouter>,
  )
}
const begin = (...options: Parameters<PublicLoginFlow['beginLoginFlow']>) => {
  let begun!: LoginFlowHandle
  act(() => {
    begun = flow.beginLoginFlow(...options)
  })
  return begun
}
const expectDialog = (name: string | null) =>
  waitFor(() => {
    const titles = screen.queryAllByRole('heading', { level: 2 }).map(({ textContent }) => textContent)
    expect(titles).toEqual(name ? [name] : [])
  })
const dismiss = () => userEvent.keyboard('{Escape}')
const getAddress = () => window.location.pathname + window.location.search

beforeEach(() => vi.spyOn(console, 'error').mockReturnValue())

it('lets only the latest flow close the dialog, and tells only that one when something else has closed it', async () => {
  open()
  const onDismiss = [vi.fn(), vi.fn(), vi.fn()]
  const countCalls = () => onDismiss.map(({ mock }) => mock.calls.length)

  const first = begin('signup', { onDismiss: onDismiss[0] })
  await expectDialog('Sign Up')
  const second = begin(undefined, { onDismiss: onDismiss[1] })
  act(() => first.dispose())
  await expectDialog('Sign Up')
  await dismiss()
  await expectDialog(null)
  expect(countCalls()).toEqual([0, 1, 0])

  begin('authenticate')
  await expectDialog('Sign In')
  act(() => second.dispose())
  await expectDialog('Sign In')

  const third = begin(undefined, { onDismiss: onDismiss[2] })
  act(() => third.dispose())
  await expectDialog(null)
  expect(countCalls()).toEqual([0, 1, 0])
})

it('closes even if the callback of whoever started the flow throws', async () => {
  open()
  begin('authenticate', {
    onDismiss() {
      throw new Error('Not now')
    },
  })
  await expectDialog('Sign In')
  await dismiss()
  await expectDialog(null)
  expect(String(vi.mocked(console.error).mock.lastCall)).toBe('Error: Not now')
})

it('believes no link about a suspension, and leaves nothing of it in the address', async () => {
  open('/public/group/7?isSuspended=4102444800&reasons=SPAM&hasAppealed=true&a=1')
  await delay(20)
  await expectDialog(null)
  act(() => flow.showSuspensionDialog(4102444800000, ['SPAM'], true))
  await expectDialog("You've been temporarily suspended")
  await dismiss()
  await expectDialog(null)
  expect(getAddress()).toBe('/?a=1')
})

it('leaves people where they are after a notice that has nothing to do with the address', async () => {
  open('/public/group/7?a=1')
  act(() => flow.showPermanentBanDialog(['SPAM'], true))
  await expectDialog("You've been permanently banned")
  await dismiss()
  await expectDialog(null)
  expect(getAddress()).toBe('/public/group/7?a=1')
})
