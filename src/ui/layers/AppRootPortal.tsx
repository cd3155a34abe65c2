import type { ReactNode } from 'react'
import { createPortal } from 'react-dom'

/** Draws its children over the whole app, wherever the component stands. */
export const AppRootPortal = ({ children }: { children: ReactNode }) => createPortal(children, document.body)
