import { act, renderHook } from '@testing-library/react'
import type { PointerEvent } from 'react'
import { expect, it } from 'vitest'
import { useSteadyView } from './useSteadyView'

const createView = (id: string) => ({ hasRequests: false, conversations: [{ id }] })

it.each([
  ['keeps the list still while somebody presses on it', 0, 'old'],
  ['shows new conversations after a right click', 2, 'new'],
])('%s', (_, button, shown) => {
  const { result, rerender } = renderHook(useSteadyView, { initialProps: createView('old') })
  act(() => result.current.onPointerDown({ button, pointerType: 'mouse' } as PointerEvent))
  rerender(createView('new'))
  expect(result.current.view).toEqual(createView(shown))
})
