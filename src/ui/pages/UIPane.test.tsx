import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UIPane } from './UIPane'

it.each([
  [{}, undefined],
  [{ title: '' }, ['', '']],
  [{ title: 'Clubs' }, ['', 'Clubs', '']],
  [{ title: 'Clubs', renderHeaderTitle: () => 'My clubs' }, ['', 'My clubs', '']],
  [{ renderHeaderStart: () => 'Close', renderHeaderEnd: () => 'Save' }, ['Close', 'Save']],
])('with %j has the header %j', (props, parts) => {
  render(<UIPane {...props} />)
  const header = screen.queryByRole('banner')
  expect(header ? [...header.children].map((part) => part.textContent) : undefined).toEqual(parts)
})
