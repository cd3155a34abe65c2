import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ComponentProps } from 'react'
import type Swiper from 'swiper'
import { beforeEach, expect, it, vi } from 'vitest'
import { delay } from '@/core/time/timeout'
import { CardCarousel } from './CardCarousel'

// The DOM of the tests has no layout, so the sizes are made up.
beforeEach(() => {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(300)
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(300)
})

const draw = async (names: string[], props: Omit<ComponentProps<typeof CardCarousel>, 'children'> = {}) => {
  const result = render(
    <CardCarousel {...props}>
      {names.map((name) => (
        <a key={name} href={`#${name}`}>
          {name}
        </a>
      ))}
    </CardCarousel>,
  )
  if (names.length) {
    await waitFor(() => expect(result.container.querySelector('.swiper-initialized')).toBeTruthy())
  }
  return result
}

const getCurrent = () => document.querySelector('[aria-current]')?.getAttribute('aria-label')

it('shows the card that is chosen by its bullet or reached by keyboard', async () => {
  const handleSlideChange = vi.fn()
  await draw(['Park', 'Harbour', 'Mill'], { initialCardIndex: -1, handleSlideChange })
  expect(getCurrent()).toBe('Card 1 of 3')
  await userEvent.click(screen.getByRole('button', { name: 'Card 3 of 3' }))
  expect(getCurrent()).toBe('Card 3 of 3')
  screen.getByText('Mill').focus()
  await userEvent.tab({ shift: true })
  expect(getCurrent()).toBe('Card 2 of 3')
  expect(handleSlideChange.mock.calls).toEqual([[2], [1]])
})

it('stays at the last card when somebody swipes further', async () => {
  const handleSlideChange = vi.fn()
  const { container } = await draw(['Park', 'Harbour'], { handleSlideChange })
  const { swiper } = container.querySelector<HTMLElement & { swiper: Swiper }>('.swiper-initialized')!
  // This is how Swiper ends a swipe.
  for (const index of [1, 2, 0]) act(() => void swiper.slideTo(index))
  expect(handleSlideChange.mock.calls).toEqual([[1], [0]])
})

it('lets custom settings override its own', async () => {
  const [slideChange, handleSlideChange] = [vi.fn(), vi.fn()]
  await draw(['Park', 'Harbour'], {
    handleSlideChange,
    carouselOptions: { initialSlide: 1, on: { slideChange } },
  })
  expect(getCurrent()).toBe('Card 2 of 2')
  await userEvent.click(screen.getByRole('button', { name: 'Card 1 of 2' }))
  expect(getCurrent()).toBe('Card 1 of 2')
  expect(slideChange).toHaveBeenCalledOnce()
  expect(handleSlideChange).not.toHaveBeenCalled()
})

it('moves on by itself, until somebody chooses a card', async () => {
  // With reduced motion, the cards would not move by themselves.
  vi.spyOn(window, 'matchMedia').mockReturnValue({ matches: false } as MediaQueryList)
  await draw(['Park', 'Harbour'], { carouselOptions: { advanceAfterMs: 100 } })
  await waitFor(() => expect(getCurrent()).toBe('Card 2 of 2'))
  await waitFor(() => expect(getCurrent()).toBe('Card 1 of 2'))
  await userEvent.click(screen.getByRole('button', { name: 'Card 2 of 2' }))
  await delay(250)
  expect(getCurrent()).toBe('Card 2 of 2')
})

it.each([
  ['a single card', ['Park'], {}],
  ['cards that are to have none', ['Park', 'Mill'], { showPaginationControls: false }],
])('has no bullets below %s', async (_, names, props) => {
  await draw(names, props)
  expect(screen.getAllByRole('link')).toHaveLength(names.length)
  expect(screen.queryByRole('button')).toBeNull()
})

it('draws nothing without cards', async () => {
  expect((await draw([])).container.innerHTML).toBe('')
})
