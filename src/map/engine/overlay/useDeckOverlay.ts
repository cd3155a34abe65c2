import { useEffect, useState } from 'react'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { logError } from '@/core/reporting/logError'
import { useMapInstance } from '../MapInstanceContext'
import { type DeckOverlay, loadOverlay, type StartDrawing } from './DeckOverlay'

const CONTEXT_EVENTS = ['webglcontextlost', 'webglcontextrestored']

interface Options<Content> {
  content: Content
  /** The code and the canvas are created once there is something to draw, and then kept. */
  isEmpty: boolean
  /** Loads the code that draws this kind of content. Pass the same function each time. */
  loadDrawing: () => Promise<StartDrawing<Content>>
}

/** Draws with WebGL on the map around it what would be too slow as DOM elements. */
export function useDeckOverlay<Content>({ content, isEmpty, loadDrawing }: Options<Content>): void {
  const { map } = useMapInstance()
  const [overlay, setOverlay] = useState<DeckOverlay<Content>>()
  const [isNeeded, setIsNeeded] = useState(false)
  if (!isNeeded && !isEmpty) setIsNeeded(true)

  useEffect(() => {
    if (!map || !isNeeded) return
    let isGone = false
    let added: DeckOverlay<Content> | undefined
    const add = async () => {
      const [addOverlay, startDrawing] = await Promise.all([
        loadOverlay(map.getProvider()),
        loadWithRetry(loadDrawing),
      ])
      if (isGone) return
      added?.remove()
      added = addOverlay(map, startDrawing)
      setOverlay(added)
    }
    const addSafely = () =>
      add().catch((error) => logError('useDeckOverlay.add', 'add', 'useDeckOverlay', error))
    addSafely()
    // The browser can drop the WebGL context. The map redraws itself when it is back, but the layers have to be added
    // again.
    const div = map.getDiv()
    for (const event of CONTEXT_EVENTS) div.addEventListener(event, addSafely, true)
    return () => {
      isGone = true
      for (const event of CONTEXT_EVENTS) div.removeEventListener(event, addSafely, true)
      added?.remove()
      setOverlay(undefined)
    }
  }, [map, isNeeded, loadDrawing])

  useEffect(() => overlay?.draw(content), [overlay, content])
}
