import { fireEvent, render, screen } from '@testing-library/react'
import { MemoryRouter, Route, Routes } from 'react-router'
import { describe, expect, it, vi } from 'vitest'
import { ExternalLinkConfirmationContext } from './ExternalLinkConfirmationContext'
import { UILink } from './UILink'

const onClickUrl = vi.fn()

function show(link: React.ReactNode) {
  render(
    <ExternalLinkConfirmationContext value={{ onClickUrl }}>
      <MemoryRouter>
        {link}
        <Routes>
          <Route path="/clubs" element="All clubs" />
          <Route path="*" element={null} />
        </Routes>
      </MemoryRouter>
    </ExternalLinkConfirmationContext>,
  )
  return screen.getByText('Go')
}

it('opens a page of the app in place', () => {
  fireEvent.click(show(<UILink href="/clubs">Go</UILink>))
  expect(screen.getByText('All clubs')).toBeTruthy()
})

it('opens a page of the app in a new tab when asked to', () => {
  const link = show(
    <UILink href="/clubs" openInNewTab>
      Go
    </UILink>,
  )
  expect(link).toMatchObject({ target: '_blank', pathname: '/clubs' })
})

describe('an outside address', () => {
  it.each([
    ['https://example.com/a', 'https://example.com/a'],
    ['example.com', 'http://example.com/'],
    ['mailto:ann@example.com', 'http://mailto:ann@example.com/'],
    ['//example.com', 'http://example.com/'],
    ['/\\example.com', 'http://example.com/'],
    ['/\t/example.com', 'http://example.com/'],
  ])('%j opens in a new tab as %s', (href, address) => {
    const link = show(<UILink href={href}>Go</UILink>)
    expect(link).toMatchObject({ href: address, target: '_blank', rel: 'noopener noreferrer' })
  })

  it('is confirmed first if the link says so', () => {
    const link = show(
      <UILink href="example.com" externalLinkShowsConfirmation>
        Go
      </UILink>,
    )
    expect(fireEvent.click(link), 'the browser follows the link').toBe(false)
    expect(onClickUrl).toHaveBeenCalledWith('example.com')
  })
})

it.each([
  'javascript:alert(1)',
  ' JavaScript://%0aalert(1)',
  'java\nscript:alert(1)',
  '\u0001data:text/html,<script>',
  'vbscript:x',
  'file:///etc/passwd',
  'blob:https://example.com/1',
])('%j shows as text that leads nowhere', (href) => {
  expect(show(<UILink href={href}>Go</UILink>).closest('a')).toBeNull()
})
