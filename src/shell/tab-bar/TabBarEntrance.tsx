import { type PropsWithChildren, useContext, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { ExitInvalidationContext } from '@/core/navigation/tab-bar/ExitInvalidationContext'
import {
  TAB_BAR_EXIT_ATTRIBUTE,
  TAB_BAR_EXIT_VALUE,
  TAB_BAR_PRIORITY_ATTRIBUTE,
} from '@/core/navigation/tab-bar/TabBarExit'

const getRank = (dock: Element) => Number(dock.getAttribute(TAB_BAR_PRIORITY_ATTRIBUTE))

/** The dock of highest rank; among equals the first in the document. */
function findDock(): Element | undefined {
  const docks = [...document.querySelectorAll(`[${TAB_BAR_EXIT_ATTRIBUTE}="${TAB_BAR_EXIT_VALUE}"]`)]
  return docks.sort((a, b) => getRank(b) - getRank(a))[0]
}

/** Draws its children into the best dock of the tab bar. They move from page to page and keep their state. */
export function TabBarEntrance({ children }: PropsWithChildren) {
  // Re-renders this component when a dock has changed.
  useContext(ExitInvalidationContext)
  const [element] = useState(() => document.createElement('div'))
  useLayoutEffect(() => {
    const dock = findDock()
    if (!dock || dock === element.parentElement) return
    const focused = element.contains(document.activeElement) ? document.activeElement : null
    dock.append(element)
    if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
  })
  return createPortal(children, element)
}
