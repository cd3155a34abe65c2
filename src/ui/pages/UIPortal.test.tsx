import { render } from '@testing-library/react'
import { expect, it } from 'vitest'
import { UIPortal } from './UIPortal'

it('renders into a place that mounts together with it, and renders nothing if there is none', () => {
  const { container } = render(
    <>
      <UIPortal portalId="map-pill">Zoom in</UIPortal>
      <UIPortal portalId="missing">Lost</UIPortal>
      <div id="map-pill" />
    </>,
  )
  expect(container.innerHTML).toBe('<div id="map-pill">Zoom in</div>')
})
