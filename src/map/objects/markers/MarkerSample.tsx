import { type PropsWithChildren, useCallback, useState } from 'react'
import { MapInstanceContext, useMapInstance } from '../../engine/MapInstanceContext'
import type { MapAdapter } from '../../engine/providers/MapAdapter'
import styles from './MarkerSample.module.css'

/** For the gallery: a map that is no larger than one marker needs. */
export function MarkerSample({ children }: PropsWithChildren) {
  const outside = useMapInstance()
  const [map, setMap] = useState<MapAdapter | null>(null)
  const open = useCallback((place: HTMLElement | null) => {
    const addMarker: MapAdapter['addMarker'] = (_place, element) => {
      place!.append(element)
      return element
    }
    setMap({ addMarker } as MapAdapter)
  }, [])
  return (
    <div ref={open} className={styles.place}>
      <MapInstanceContext value={{ ...outside, map }}>{children}</MapInstanceContext>
    </div>
  )
}
