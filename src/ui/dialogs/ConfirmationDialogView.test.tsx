import { act, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ConfirmationDialogView } from './ConfirmationDialogView'

const press = (text: string) => act(async () => screen.getByText(text).click())

it('says why a confirmed action has failed, and lets the person try again', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const onConfirm = vi.fn().mockRejectedValueOnce(new Error('The club is gone')).mockResolvedValueOnce(null)
  const onConfirmSuccess = vi.fn()
  render(<ConfirmationDialogView title="Leave?" onConfirm={onConfirm} onConfirmSuccess={onConfirmSuccess} />)
  expect(screen.queryByText('Cancel')).toBeNull()

  await press('Confirm')
  expect(screen.getByRole('alert').textContent).toBe('The club is gone')
  expect(onConfirmSuccess).not.toHaveBeenCalled()

  await press('Confirm')
  expect(screen.queryByRole('alert')).toBeNull()
  expect(onConfirmSuccess).toHaveBeenCalledOnce()
})
