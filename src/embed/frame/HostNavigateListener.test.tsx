import { act, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { MemoryRouter } from 'react-router'
import { expect, it } from 'vitest'
import { actionDispatcher } from '@/core/host/actionDispatcher'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { InterruptControlProvider } from '@/ui/layers/InterruptControlProvider'
import { OpenFromOutsideProvider } from '@/ui/links/OpenFromOutsideProvider'
import { HostNavigateListener } from './HostNavigateListener'

function Page() {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <>
      <p>{useRouter().location.pathname}</p>
      <p>{isOpen ? 'covered' : 'in front'}</p>
      <UIDialog isOpen={isOpen} close={() => setIsOpen(false)}>
        A meetup
      </UIDialog>
    </>
  )
}

it('goes where the game says, closing what is open, but never out of the app', () => {
  render(
    <MemoryRouter initialEntries={['/map']}>
      <InterruptControlProvider>
        <OpenFromOutsideProvider>
          <HostNavigateListener />
          <Page />
        </OpenFromOutsideProvider>
      </InterruptControlProvider>
    </MemoryRouter>,
  )
  const go = (payload?: unknown) => act(() => actionDispatcher.dispatch('navigate', payload))
  for (const payload of [undefined, 7, { pathname: '/clubs' }, '//evil.example', '/\t\\evil.example'])
    go(payload)
  expect(screen.getByText('/map')).toBeTruthy()
  expect(screen.getByText('covered')).toBeTruthy()
  go('/clubs')
  expect(screen.getByText('/clubs')).toBeTruthy()
  expect(screen.getByText('in front')).toBeTruthy()
})
