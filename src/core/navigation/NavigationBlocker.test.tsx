import { act, render, screen } from '@testing-library/react'
import { BrowserRouter, type To } from 'react-router'
import { expect, it, vi } from 'vitest'
import { NavigationBlocker } from './NavigationBlocker'
import { type Router, useRouter } from './useRouter'

let inside: Router
let outside: Router
const Inside = () => {
  inside = useRouter()
  return <p>{inside.location.pathname + inside.location.search}</p>
}
const Outside = () => {
  outside = useRouter()
  return null
}

const isElsewhere = (pathname: string) => !pathname.startsWith('/clubs')

it('keeps what is inside on the allowed pages, but follows steps back and navigation from outside', () => {
  window.history.replaceState(null, '', '/clubs')
  const refuse = vi.fn()
  render(
    <BrowserRouter useTransitions={false}>
      <Outside />
      <NavigationBlocker shouldBlock={isElsewhere} onNavBlocked={refuse}>
        <Inside />
      </NavigationBlocker>
    </BrowserRouter>,
  )
  const go = (router: Router, to: To, options?: object) => act(() => router.navigate(to, options))
  const expectPage = (address: string) => expect(screen.getByText(address)).toBeTruthy()

  go(inside, '/map')
  go(inside, { pathname: '/map' }, { replace: true })
  expectPage('/clubs')
  expect(refuse).toHaveBeenCalledTimes(2)

  go(inside, '/clubs/ants')
  go(inside, '?eventId=picnic')
  expectPage('/clubs/ants?eventId=picnic')
  // This works only if the address is always up to date.
  go(inside, { search: 'eventId=walk' }, { keepSearch: true })
  expectPage('/clubs/ants?eventId=walk')

  go(outside, '/map')
  expectPage('/map')
  expect(refuse).toHaveBeenCalledTimes(2)
})
