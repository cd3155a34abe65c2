import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { ExternalLinkConfirmationContext } from '../links/ExternalLinkConfirmationContext'
import { extractUrlsFromMarkdown } from './extractUrlsFromMarkdown'
import { MarkdownText } from './MarkdownText'

const open = (md: string) => {
  const onClickUrl = vi.fn()
  const { container } = render(
    <MemoryRouter>
      <ExternalLinkConfirmationContext value={{ onClickUrl }}>
        <MarkdownText md={md} />
      </ExternalLinkConfirmationContext>
    </MemoryRouter>,
  )
  return { root: container.firstElementChild!, onClickUrl }
}

it('asks before a link leads out of the app, but not if it leads to a page of the app', async () => {
  const { onClickUrl } = open('See the [map](/map) or [our site](https://example.org/a). [Nowhere]()')
  await userEvent.click(await screen.findByRole('link', { name: 'our site' }))
  expect(onClickUrl).toHaveBeenCalledWith('https://example.org/a')
  expect(screen.getByRole('link', { name: 'map' }).getAttribute('href')).toBe('/map')
  expect(screen.getByText('Nowhere')).toBeTruthy()
})

it('renders tables, and shows HTML as plain text', async () => {
  const { root } = open('| Day | Place |\n|---|---|\n| Mon | Park |\n\nNo <b>markup</b> <img src="/x">')
  expect((await screen.findAllByRole('cell')).map((cell) => cell.textContent)).toEqual(['Mon', 'Park'])
  expect(root.querySelector('b, img')).toBeNull()
  expect(root.textContent).toContain('No <b>markup</b>')
})

it('keeps the tildes between times', async () => {
  const { root } = open('10~12 or 3~5, ~~not 6~~')
  expect((await screen.findByText('not 6')).localName).toBe('del')
  expect(root.textContent).toBe('10~12 or 3~5, not 6')
})

it('draws nothing for an empty text', async () => {
  const { root } = open('')
  await import('./MarkdownContent')
  expect(root.textContent).toBe('')
})

it.each([
  ['Twice: https://a.org/x and *https://a.org/x*, then http://b.net', ['https://a.org/x', 'http://b.net']],
  [
    '# https://a.org\n- <https://b.net>\n- [https://c.de](https://d.fr)',
    ['https://a.org', 'https://b.net', 'https://c.de'],
  ],
  ['[words](https://a.org) `https://b.net` <img src="https://c.de">', []],
  ['    https://a.org', []],
  ['', []],
  [undefined as unknown as string, []],
])('finds the visible addresses in %j', (markdown, urls) => {
  expect(extractUrlsFromMarkdown(markdown)).toEqual(urls)
})
