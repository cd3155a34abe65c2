import type { ReactNode } from 'react'
import { type UINavContextValue, useUINav } from './UINavContext'

/** Draws with the slide navigator around it. */
export const UINavConsumer = ({ children }: { children: (nav: UINavContextValue) => ReactNode }) =>
  children(useUINav())
