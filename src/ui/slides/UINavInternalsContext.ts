import { createContext } from 'react'
import type { UINavProps } from './UINav'
import type { UINavSlideProps } from './UINavSlide'
import type { useUINavSlideStack } from './useUINavSlideStack'

/** What a `UINav` has for its outlet. */
export interface UINavInternals extends ReturnType<typeof useUINavSlideStack> {
  slides: readonly UINavSlideProps[]
  options: Omit<UINavProps, 'children' | 'onSlideChange'>
}

export const UINavInternalsContext = createContext<UINavInternals | null>(null)
