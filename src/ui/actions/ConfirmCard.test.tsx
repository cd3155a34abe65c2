import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { expect, it, vi } from 'vitest'
import { ConfirmCard } from './ConfirmCard'

it('has one control for each answer: a link if the answer leads somewhere, otherwise a button', async () => {
  const onConfirm = vi.fn()
  const onCancel = vi.fn()
  render(
    <ConfirmCard
      title="Get Quillmar"
      confirmBtnText="Download"
      confirmBtnHref="https://quillmar.example/app"
      onConfirm={onConfirm}
      cancelBtnText="Not now"
      onCancel={onCancel}
    />,
  )
  // The address is not really opened.
  document.addEventListener('click', (event) => event.preventDefault(), { once: true })
  await userEvent.click(screen.getByRole('link', { name: 'Download' }))
  expect(onConfirm).toHaveBeenCalledOnce()
  expect(screen.getAllByRole('button')).toHaveLength(1)
  await userEvent.click(screen.getByRole('button', { name: 'Not now' }))
  expect(onCancel).toHaveBeenCalledOnce()
})
