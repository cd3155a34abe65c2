import { render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { installSimulatedPhone } from '../../../backend/simulated/phone/installSimulatedPhone'

it('opens the phone’s share sheet, and does not complain if the person closes it', async () => {
  const phone = installSimulatedPhone(window, 'ios', { choice: 'cancel' })
  const { CopyOrShareLinkButton } = await import('./CopyOrShareLinkButton')
  const onShare = vi.fn()
  render(<CopyOrShareLinkButton link="https://quillmar.example/club/7" onShare={onShare} />)
  screen.getByText('Share link').click()
  expect(onShare).toHaveBeenCalledOnce()
  await vi.waitFor(() =>
    expect(phone.calls).toEqual([
      {
        method: 'Share.share',
        options: {
          title: 'Join Quillmar!',
          text: 'Join Quillmar!',
          url: 'https://quillmar.example/club/7',
          dialogTitle: 'Share',
        },
      },
    ]),
  )
})
