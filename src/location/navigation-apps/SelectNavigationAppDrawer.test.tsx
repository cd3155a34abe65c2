import { render, screen } from '@testing-library/react'
import { it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import SelectNavigationAppDrawer from './SelectNavigationAppDrawer'

it('says so when the chosen app does not open', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  render(
    <SelectNavigationAppDrawer
      isOpen
      apps={[{ id: 'maps', name: 'Maps' }]}
      onSelect={() => Promise.reject(new Error('There is no such app'))}
      close={() => {}}
    />,
    { wrapper: ToastProvider },
  )
  ;(await screen.findByText('Maps')).click()
  await screen.findByText('Sorry, something went wrong. Please try again.')
})
