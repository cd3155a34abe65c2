import { useEffect, useEffectEvent } from 'react'
import { useMapPage } from '../../../MapPageContext'

/** Stands for the card of something that has gone: nothing stays selected on its account. */
export function Deselect({ mapObjectId }: { mapObjectId: string }) {
  const { selectedMapObjectId, resetMapSelection } = useMapPage()
  const leave = useEffectEvent(() => {
    if (selectedMapObjectId === mapObjectId) resetMapSelection()
  })
  useEffect(() => leave(), [])
  return null
}
