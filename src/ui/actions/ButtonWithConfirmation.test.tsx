import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { ButtonWithConfirmation } from './ButtonWithConfirmation'

const press = async (text: string) => userEvent.click(await screen.findByText(text))
const dialogGoes = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('acts only once the person has confirmed, and stays open if that fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const onConfirm = vi.fn(async () => {}).mockRejectedValueOnce('The club is gone.')
  render(
    <ButtonWithConfirmation confirmationDialogProps={{ title: 'Sure?', onConfirm }}>
      Delete
    </ButtonWithConfirmation>,
  )
  await press('Delete')
  await press('Cancel')
  await dialogGoes()
  expect(onConfirm).not.toHaveBeenCalled()

  await press('Delete')
  await press('Confirm')
  await screen.findByText('The club is gone.')
  await press('Confirm')
  await dialogGoes()
  expect(onConfirm).toHaveBeenCalledTimes(2)
})
