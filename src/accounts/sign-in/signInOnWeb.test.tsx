import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { UtmSourceContext, useUtmSource } from '@/core/analytics/UtmSourceContext'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { SignupOrLoginDialog } from './SignupOrLoginDialog'

const doNothing = () => {}

const App = () => (
  <UtmSourceContext
    value={{
      ...useUtmSource(),
      getAllMarketingSearchParams: () => [
        ['utm_source', 'b'],
        ['entryPoint', 'club'],
      ],
    }}
  >
    <SignupOrLoginDialog
      isOpen
      close={doNothing}
      mode="signup"
      showPermanentBanDialog={doNothing}
      showSuspensionDialog={doNothing}
      showGeneralAuthErrorDialog={doNothing}
    />
  </UtmSourceContext>
)

const BIRTHDAY = '1990-05-17T00:00:00.000Z'

it.each([
  ['Sign Up With Google', '/auth/google/login'],
  ['Continue With Facebook', '/auth/facebook/login'],
  ['Sign Up With Apple', '/auth/apple/login'],
])('"%s" opens the provider’s page, which leads back here', async (label, path) => {
  const leave = vi.spyOn(window.location, 'assign').mockReturnValue()
  // The last two were made up by a link. On the way back, they would seem to come from the sign-in page.
  window.history.replaceState(null, '', '/clubs?utm_source=a&club=7&isPermanentBan=true&token=b#members')
  OnboardingStore.set('initialLaunchBirthday', BIRTHDAY)
  render(<App />)
  await userEvent.click(screen.getByText(label))

  const { pathname, searchParams } = new URL(String(leave.mock.lastCall))
  const id = sessionStorage.getItem('signInId')
  expect(pathname).toBe(path)
  // People who come back with the browser's back button don't find them either.
  expect(window.location.href.slice(window.location.origin.length)).toBe('/clubs?utm_source=a&club=7#members')
  expect([...searchParams]).toEqual([
    ['birthday', BIRTHDAY],
    [
      'redirectUrl',
      `${window.location.origin}/clubs?club=7&utm_source=b&entryPoint=club&signInId=${id}#members`,
    ],
    ['isWeb', 'true'],
  ])
})

it('links to the terms, other ways in, the privacy policy and help', () => {
  render(<App />)
  const links = screen.getAllByRole<HTMLAnchorElement>('link')
  expect(links.map((link) => [link.textContent, link.href])).toEqual([
    ['Terms of Service', `${EXTERNAL_LINKS.TERMS_OF_SERVICE_URL}?hl=en`],
    ['Need other ways to sign in?', EXTERNAL_LINKS.OTHER_SIGN_IN_WAYS_HELP_URL],
    ['PRIVACY', `${EXTERNAL_LINKS.PRIVACY_POLICY_URL}?hl=en`],
    ['HELP?', EXTERNAL_LINKS.HELP_CENTER_URL],
  ])
})
