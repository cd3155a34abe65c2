import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UIButton } from './UIButton'

it('submits no form, and is a link if it has an address and is not disabled', () => {
  render(
    <>
      <UIButton>Save</UIButton>
      <UIButton href="https://example.com/store">Update</UIButton>
      <UIButton href="https://example.com/store" disabled>
        Wait
      </UIButton>
    </>,
  )
  expect(screen.getByRole('button', { name: 'Save' }).getAttribute('type')).toBe('button')
  expect(screen.getByRole('link', { name: 'Update' }).getAttribute('href')).toBe('https://example.com/store')
  expect(screen.getByRole<HTMLButtonElement>('button', { name: 'Wait' }).disabled).toBe(true)
})
