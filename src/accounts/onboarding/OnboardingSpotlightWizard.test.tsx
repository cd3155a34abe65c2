import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import OnboardingSpotlightWizard from './OnboardingSpotlightWizard'

const pressBack = () => act(() => simulateIonBackEvent())
const findOk = () =>
  screen.getAllByRole('button', { name: 'Got it' }).find((button) => !button.closest('[inert]'))!
const findCard = (name: string) => screen.findByRole('dialog', { name })

it('waits for an open dialog to close, then leads through all steps, with no way back or past them', async () => {
  const onComplete = vi.fn()
  const onPageBack = vi.fn()
  document.addEventListener('ionBackButton', (event) => (event as CustomEvent).detail.register(0, onPageBack))
  const ui = (isOpen: boolean) => (
    <>
      <UIDialog isOpen={isOpen}>News</UIDialog>
      <OnboardingSpotlightWizard isOpen onComplete={onComplete} />
    </>
  )
  const { rerender } = render(ui(true))
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(screen.queryByText('Welcome to Quillmar!')).toBeNull()

  rerender(ui(false))
  await findCard('Welcome to Quillmar!')
  pressBack()
  await findCard('Play with others')
  pressBack()
  expect(onPageBack).not.toHaveBeenCalled()

  const user = userEvent.setup()
  for (const title of ['View the map', 'Swap channels']) {
    await user.click(findOk())
    await findCard(title)
  }
  expect(onComplete).not.toHaveBeenCalled()
  await user.click(findOk())
  await waitFor(() => expect(onComplete).toHaveBeenCalledOnce())
})
