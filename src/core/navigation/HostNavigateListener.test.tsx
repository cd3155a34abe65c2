import { act, render, screen } from '@testing-library/react'
import { MemoryRouter, useLocation } from 'react-router'
import { expect, it } from 'vitest'
import { actionDispatcher } from '../host/actionDispatcher'
import { HostNavigateListener } from './HostNavigateListener'

const Page = () => <p>{useLocation().pathname}</p>

it('goes where the game says, but never out of the app', () => {
  render(
    <MemoryRouter initialEntries={['/map']}>
      <HostNavigateListener />
      <Page />
    </MemoryRouter>,
  )
  const go = (payload?: unknown) => act(() => actionDispatcher.dispatch('navigate', payload))
  go('/clubs')
  expect(screen.getByText('/clubs')).toBeTruthy()
  for (const payload of [undefined, 7, { pathname: '/map' }, '//evil.example', '/\t\\evil.example'])
    go(payload)
  expect(screen.getByText('/clubs')).toBeTruthy()
})
