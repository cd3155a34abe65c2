import type { Layer } from '@deck.gl/core'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { logError } from '@/core/reporting/logError'
import { useMapInstance } from '../MapInstanceContext'
import type { MapAdapter } from '../providers/MapAdapter'
import { type DeckOverlay, loadOverlay, type StartDrawing } from './DeckOverlay'

const CONTEXT_EVENTS = ['webglcontextlost', 'webglcontextrestored']

interface Options<Content> {
  content: Content
  /** The canvas is created once there is something to draw, and then kept. Its code loads with the map. */
  isEmpty: boolean
  /** Loads the code that draws this kind of content. Pass the same function each time. */
  loadDrawing: () => Promise<StartDrawing<Content>>
  /** Called once new content is on the screen, with its pictures. */
  onDrawn?: () => void
}

const loadCode = <Content>(map: MapAdapter, loadDrawing: Options<Content>['loadDrawing']) =>
  Promise.all([loadOverlay(map.getProvider()), loadWithRetry(loadDrawing)])

/** Draws content on the surrounding map with WebGL, since DOM elements would be too slow. */
export function useDeckOverlay<Content>({ content, isEmpty, loadDrawing, onDrawn }: Options<Content>): void {
  const { map } = useMapInstance()
  const [overlay, setOverlay] = useState<DeckOverlay<Content>>()
  const [isNeeded, setIsNeeded] = useState(false)
  if (!isNeeded && !isEmpty) setIsNeeded(true)
  /** The overlay has yet to show the latest content. */
  const isAwaited = useRef(false)
  const look = useEffectEvent((layers: readonly Layer[]) => {
    if (!isAwaited.current || !layers.every(({ isLoaded }) => isLoaded)) return
    isAwaited.current = false
    onDrawn?.()
  })

  useEffect(() => {
    if (map) loadCode(map, loadDrawing).catch(() => {})
  }, [map, loadDrawing])

  useEffect(() => {
    if (!map || !isNeeded) return
    let isGone = false
    let added: DeckOverlay<Content> | undefined
    const add = async () => {
      const [addOverlay, startDrawing] = await loadCode(map, loadDrawing)
      if (isGone) return
      added?.remove()
      let layers: readonly Layer[] = []
      const start: typeof startDrawing = (map, show) =>
        startDrawing(map, (latest) => {
          layers = latest
          show(latest)
        })
      added = addOverlay(map, start, () => look(layers))
      setOverlay(added)
    }
    const addSafely = async () => {
      try {
        await add()
      } catch (error) {
        logError('useDeckOverlay.add', 'add', 'useDeckOverlay', error)
        // Perhaps only its code could not be loaded.
        await nextNetworkRecovery()
        if (!isGone && !added) void addSafely()
      }
    }
    void addSafely()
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

  useEffect(() => {
    isAwaited.current = true
    overlay?.draw(content)
  }, [overlay, content])
}
