import { useState } from 'react'
import { findAtSamePlace } from './findAtSamePlace'
import type { PublicMapObject } from './PublicMapObject'

const NOTHING: readonly PublicMapObject[] = []

/**
 * The selected object and the others at its place, as they were when people started browsing their cards. The cards
 * stay open when the map moves on or a filter hides the objects.
 */
export function useOpenedMapObjects(
  selectedId: string | null,
  mapObjects: readonly PublicMapObject[],
): readonly PublicMapObject[] {
  const [opened, setOpened] = useState(NOTHING)
  const isSelected = ({ id }: PublicMapObject) => id === selectedId
  if (opened.some(isSelected)) return opened
  const selected = mapObjects.find(isSelected)
  const latest = selected ? findAtSamePlace(selected, mapObjects) : NOTHING
  if (latest !== opened) setOpened(latest)
  return latest
}
