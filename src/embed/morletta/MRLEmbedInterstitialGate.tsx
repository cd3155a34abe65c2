import type { PropsWithChildren } from 'react'

interface Props extends PropsWithChildren {
  /** What the player came for. */
  initialIntent?: string
}

/** Greets players over the app. */
export const MRLEmbedInterstitialGate = ({ children }: Props) => children
