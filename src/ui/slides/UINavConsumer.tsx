import type { ReactNode } from 'react'
import { type UINavContextValue, useUINav } from './UINavContext'

/** Passes the slide navigator around it to its child function. */
export const UINavConsumer = ({ children }: { children: (nav: UINavContextValue) => ReactNode }) =>
  children(useUINav())
