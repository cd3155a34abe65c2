import type { ReactNode } from 'react'

/** Holds the `UINavSlide`s of a `UINav`. */
export const UINavSlides = ({ children }: { children?: ReactNode }) => children
