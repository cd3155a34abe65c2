import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { StepIndicator } from './StepIndicator'

it.each([
  [{ steps: 4, currentStep: 1 }, [true, false, false, false], 'Step 1 of 4', '40px'],
  [{ steps: 3, currentStep: 3, stepWidth: 16 }, [false, false, true], 'Step 3 of 3', '16px'],
  [{ steps: 2, currentStep: 3 }, [false, false], undefined, '40px'],
  [{ steps: 2, currentStep: 0 }, [false, false], undefined, '40px'],
])('%o', (props, marked, name, width) => {
  const { container } = render(<StepIndicator {...props} />)
  const bars = [...container.firstElementChild!.children] as HTMLElement[]
  expect(bars.map((bar) => bar.className.includes('current'))).toEqual(marked)
  expect(bars.every((bar) => bar.style.width === width)).toBe(true)
  expect(screen.queryByRole('img')?.getAttribute('aria-label')).toBe(name)
})
