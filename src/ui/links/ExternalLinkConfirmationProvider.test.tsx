import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { useContext } from 'react'
import { expect, it, vi } from 'vitest'
import { ExternalLinkConfirmationContext } from './ExternalLinkConfirmationContext'
import { ExternalLinkConfirmationProvider } from './ExternalLinkConfirmationProvider'

const Link = ({ url }: { url: string }) => {
  const { onClickUrl } = useContext(ExternalLinkConfirmationContext)
  return (
    <button type="button" onClick={() => onClickUrl(url)}>
      {url}
    </button>
  )
}

const show = (...urls: string[]) =>
  render(
    <ExternalLinkConfirmationProvider>
      {urls.map((url) => (
        <Link key={url} url={url} />
      ))}
    </ExternalLinkConfirmationProvider>,
  )

const isClosed = () => waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())

it('says where a link leads, and opens nothing else', async () => {
  show('example.com', 'https://good.example@example.com\\@good.example/a\tb')

  fireEvent.click(screen.getByText('example.com'))
  expect(await screen.findByText('http://example.com/')).toBeTruthy()
  fireEvent.click(screen.getByText('Back'))
  await isClosed()

  fireEvent.click(screen.getByText(/good/))
  const address = 'https://example.com/@good.example/ab'
  expect(await screen.findByText(address)).toBeTruthy()
  const link = screen.getByText('Continue').closest('a')!
  expect(link).toMatchObject({ href: address, target: '_blank', rel: 'noopener noreferrer' })
  link.addEventListener('click', (event) => event.preventDefault())
  fireEvent.click(link)
  await isClosed()
})

it.each(['javascript://%0aalert(1)', 'http://'])('does not offer to open %j', async (url) => {
  show(url)
  fireEvent.click(screen.getByText(url))
  await vi.dynamicImportSettled()
  expect(screen.queryByRole('dialog')).toBeNull()
})
