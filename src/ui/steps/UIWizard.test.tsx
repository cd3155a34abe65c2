import { act, render, screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { type ComponentProps, createRef } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { simulateIonBackEvent } from '@/core/navigation/back/simulateIonBackEvent'
import { UIWizard, type WizardHandle } from './UIWizard'

// The DOM of the tests has no layout, so the sizes are made up.
beforeEach(() => {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(300)
  vi.spyOn(HTMLElement.prototype, 'offsetWidth', 'get').mockReturnValue(300)
})

const NAMES = ['Place', 'Friends', 'Done']

const draw = (props: Partial<ComponentProps<typeof UIWizard>> = {}) =>
  render(
    <UIWizard {...props}>
      {({ next, goToSlide }) =>
        NAMES.map((name, index) => (
          <button key={name} type="button" onClick={index < 2 ? next : () => goToSlide(0)}>
            {name}
          </button>
        ))
      }
    </UIWizard>,
  )

/** The steps that people can reach. */
const getSteps = () => NAMES.filter((name) => !screen.getByText(name).closest('[inert]'))

const waitForSwiper = () => waitFor(() => expect(document.querySelector('.swiper-initialized')).toBeTruthy())

it.each([
  ['before its code has loaded', () => {}],
  ['once its code has loaded', waitForSwiper],
])('leads from step to step %s, and moves the focus along', async (_, wait) => {
  draw()
  await wait()
  expect(getSteps()).toEqual(['Place'])
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull()

  for (const [tapped, shown] of [
    ['Place', 'Friends'],
    ['Friends', 'Done'],
    ['Back', 'Friends'],
    ['Friends', 'Done'],
    ['Done', 'Place'],
  ] as const) {
    await userEvent.click(screen.getByRole('button', { name: tapped }))
    expect(getSteps()).toEqual([shown])
    expect(document.activeElement?.textContent).toBe(shown)
  }
})

it('starts and goes where its owner says, but not beyond its ends', async () => {
  const wizard = createRef<WizardHandle>()
  draw({ ref: wizard, initialStep: 1 })
  await waitForSwiper()
  expect(getSteps()).toEqual(['Friends'])
  for (const [go, shown] of [
    [() => wizard.current!.slideNext(), 'Done'],
    [() => wizard.current!.slideNext(), 'Done'],
    [() => wizard.current!.slideTo(0), 'Place'],
    [() => wizard.current!.slidePrevious(), 'Place'],
    [() => wizard.current!.slideTo(7), 'Done'],
  ] as const) {
    act(go)
    expect(getSteps()).toEqual([shown])
  }
})

it('handles every press of the back button, and lets its owner decide how to go back', async () => {
  const below = vi.fn()
  render(<HardwareBackRegistrar isActive priority={10} onHardwareBack={below} />)
  const { unmount } = draw({ enableHardwareBack: true, initialStep: 1 })
  act(() => void simulateIonBackEvent())
  expect(getSteps()).toEqual(['Place'])
  act(() => void simulateIonBackEvent())
  expect(getSteps()).toEqual(['Place'])
  expect(below).not.toHaveBeenCalled()
  unmount()

  const onClickBack = vi.fn()
  draw({ onClickBack, initialStep: 2 })
  await userEvent.click(screen.getByRole('button', { name: 'Back' }))
  expect(getSteps()).toEqual(['Done'])
  const [index, goToPrevious] = onClickBack.mock.calls[0]!
  expect(index).toBe(2)
  act(goToPrevious)
  expect(getSteps()).toEqual(['Friends'])
})
