import { render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { AvatarPhotoPicker } from './AvatarPhotoPicker'

it('passes its owner the chosen photo, and nothing if the choice is cancelled', async () => {
  const fields: HTMLInputElement[] = []
  vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementation(function (this: HTMLInputElement) {
    fields.push(this)
  })
  const chooser = async () => fields.pop()!
  const updateAvatarUrl = vi.fn()
  const { rerender } = render(<AvatarPhotoPicker avatarDataUrl="" updateAvatarUrl={updateAvatarUrl} />)
  const button = screen.getByRole('button', { name: 'Upload photo' })
  await userEvent.click(button)
  const cancelled = await chooser()
  cancelled.dispatchEvent(new Event('cancel'))
  await waitFor(() => expect(cancelled.isConnected).toBe(false))

  await userEvent.click(button)
  await userEvent.upload(await chooser(), new File(['photo'], 'me.png', { type: 'image/png' }))
  const dataUrl = `data:image/png;base64,${btoa('photo')}`
  await waitFor(() => expect(updateAvatarUrl.mock.calls).toEqual([[dataUrl]]))

  rerender(<AvatarPhotoPicker avatarDataUrl={dataUrl} updateAvatarUrl={updateAvatarUrl} />)
  await userEvent.click(screen.getByRole('button', { name: 'Remove' }))
  expect(updateAvatarUrl).toHaveBeenLastCalledWith('')
})
