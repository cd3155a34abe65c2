import { fireEvent, render, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { lazyView } from '@/core/loading/lazyView'
import { PageRetryContext } from './PageRetryContext'
import { UITabPane } from './UITabPane'

it('keeps its title while the content is on its way, and when that fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const forget = vi.fn()
  let arrive = (_: { default: () => string }) => {}
  const Content = lazyView(
    () =>
      new Promise<{ default: () => string }>((resolve) => {
        arrive = resolve
      }),
  )
  render(
    <PageRetryContext value={forget}>
      <UITabPane title="Clubs">
        <Content />
      </UITabPane>
    </PageRetryContext>,
  )
  const title = screen.getByRole('heading', { name: 'Clubs' })
  const isThere = () => title.isConnected && !title.closest('[style*="display: none"]')
  expect(isThere()).toBe(true)

  const draw = vi.fn((): string => {
    if (!forget.mock.calls.length) throw new Error('No such club')
    return 'Night Owls'
  })
  arrive({ default: draw })
  const retry = await screen.findByRole('button', { name: 'Retry' })
  expect(isThere()).toBe(true)
  fireEvent.click(retry)
  expect(screen.getByText('Night Owls')).toBeTruthy()
  expect(isThere()).toBe(true)
})
