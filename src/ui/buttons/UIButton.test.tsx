import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UIButton } from './UIButton'

it('submits no form, and is a link where it has an address', () => {
  render(
    <>
      <UIButton>Save</UIButton>
      <UIButton href="https://example.com/store">Update</UIButton>
    </>,
  )
  expect(screen.getByRole('button', { name: 'Save' }).getAttribute('type')).toBe('button')
  expect(screen.getByRole('link', { name: 'Update' }).getAttribute('href')).toBe('https://example.com/store')
})
