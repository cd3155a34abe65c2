import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UISpacer } from './UISpacer'

it.each([
  [{ h: 12 }, { width: '100%', height: '12px' }],
  [{ w: 8 }, { width: '8px', height: '' }],
  [
    { w: 8, h: 12 },
    { width: '100%', height: '' },
  ],
])('%j takes up %j', (props, size) => {
  const { container } = render(<UISpacer {...props} />)
  expect((container.firstElementChild as HTMLElement).style).toMatchObject(size)
})

it('renders nothing without a size', () => {
  expect(render(<UISpacer w={0} h={0} />).container.innerHTML).toBe('')
})
