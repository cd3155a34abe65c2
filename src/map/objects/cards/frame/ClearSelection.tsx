import { useEffect, useEffectEvent } from 'react'
import { useMapPage } from '../../../MapPageContext'

/** Rendered instead of the card of an object that no longer exists. Ends the selection of that object. */
export function ClearSelection({ mapObjectId }: { mapObjectId: string }) {
  const { selectedMapObjectId, resetMapSelection } = useMapPage()
  const leave = useEffectEvent(() => {
    if (selectedMapObjectId === mapObjectId) resetMapSelection()
  })
  useEffect(() => leave(), [])
  return null
}
