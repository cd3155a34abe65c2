import { renderHook } from '@testing-library/react'
import { expect, it } from 'vitest'
import { useImagePinchZoom } from './useImagePinchZoom'

it.each([
  ['follows a finger', 0, true],
  ['does not stick to the mouse after a right click', 2, false],
])('%s', (_, button, isHeld) => {
  const picture = { current: document.createElement('div') }
  const { result } = renderHook(() =>
    useImagePinchZoom({ place: picture, area: picture, screen: picture, picture }),
  )
  const event = { button, pointerId: 1, clientX: 0, clientY: 0, currentTarget: { setPointerCapture() {} } }
  result.current.onPointerDown(event as never)
  expect(picture.current.hasAttribute('data-held')).toBe(isHeld)
})
