import { render, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { CHECKMARK_ANIMATION } from './CHECKMARK_ANIMATION'
import { CONFETTI_ANIMATION } from './CONFETTI_ANIMATION'
import { CONFETTI_START_ANIMATION } from './CONFETTI_START_ANIMATION'
import { VectorAnimationPlayer } from './VectorAnimationPlayer'

/** How many shapes are seen. */
const countShapes = (box: HTMLElement) =>
  [...box.querySelectorAll('svg > g > g')].filter(
    (layer) => (layer as SVGElement).style.display !== 'none' && layer.getAttribute('opacity') !== '0',
  ).length

// The player tries one while it loads, and the test's page has none.
beforeEach(() => {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ fillRect() {} } as never)
})

it.each([
  ['the check mark in its ring', CHECKMARK_ANIMATION, 2],
  ['nothing of the confetti', CONFETTI_ANIMATION, 0],
  ['nothing of the thrown confetti', CONFETTI_START_ANIMATION, 0],
])('shows %s to who wants no motion', async (_, data, shapes) => {
  const onPlayer = vi.fn()
  const { container } = render(<VectorAnimationPlayer data={data} onPlayer={onPlayer} />)
  await waitFor(() => expect(onPlayer).toHaveBeenCalled())
  expect(countShapes(container)).toBe(shapes)
})

it('leaves its space and nothing else when its code fails to load', async () => {
  vi.doMock('lottie-web/build/player/lottie_light', () => Promise.reject(new TypeError('Failed to fetch')))
  const report = vi.spyOn(console, 'error').mockReturnValue()
  const { container } = render(<VectorAnimationPlayer data={CHECKMARK_ANIMATION} className="space" />)
  await waitFor(() => expect(report).toHaveBeenCalled())
  expect(container.querySelector('.space')?.textContent).toBe('')
})
