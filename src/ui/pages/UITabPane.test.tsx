import { act, fireEvent, render, screen } from '@testing-library/react'
import { use } from 'react'
import { expect, it, vi } from 'vitest'
import { PageRetryContext } from './PageRetryContext'
import { UITabPane } from './UITabPane'

const clubs: string[] = []
let arrive = () => {}
const arrival = new Promise<void>((resolve) => {
  arrive = resolve
})

function Clubs() {
  use(arrival)
  if (!clubs.length) throw new Error('No clubs')
  return clubs
}

it('keeps its title while the content loads, and if that fails', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const page = (
    <PageRetryContext value={() => void clubs.push('Night Owls')}>
      <UITabPane title="Clubs">
        <Clubs />
      </UITabPane>
    </PageRetryContext>
  )
  await act(async () => void render(page))
  const hasTitle = () => Boolean(screen.queryByRole('heading', { name: 'Clubs' }))
  expect(hasTitle()).toBe(true)

  await act(async () => arrive())
  expect(hasTitle()).toBe(true)
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }))
  expect(screen.getByText('Night Owls')).toBeTruthy()
})
