import { type PropsWithChildren, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { useMapInstance } from '../MapInstanceContext'
import type { MapControlPosition } from './MapControlPosition'

interface Props extends PropsWithChildren {
  anchorTo: MapControlPosition
  className?: string
}

/** Puts its children where the map has its own controls, beside those that are there already. */
export function MapCustomControl({ anchorTo, className = '', children }: Props) {
  const { map } = useMapInstance()
  const [element] = useState(() => document.createElement('div'))
  useLayoutEffect(() => {
    element.className = className
  }, [element, className])
  useLayoutEffect(() => {
    const control = map?.addControl(anchorTo, element)
    return () => control?.remove()
  }, [map, anchorTo, element])
  return createPortal(children, element)
}
