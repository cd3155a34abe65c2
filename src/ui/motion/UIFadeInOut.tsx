import type { ReactNode } from 'react'
import { getDuration } from './motion'
import { DEFAULT_SPRING_CONFIG, type SpringConfig } from './springs'
import { usePresence } from './usePresence'

interface Props {
  isOpen: boolean
  springConfig?: SpringConfig
  children: ReactNode
}

/** Keeps its children in the page for as long as a spring takes after they close, so that they can move out. */
export const UIFadeInOut = ({ isOpen, springConfig = DEFAULT_SPRING_CONFIG, children }: Props) =>
  usePresence(isOpen, getDuration(springConfig)) ? children : null
