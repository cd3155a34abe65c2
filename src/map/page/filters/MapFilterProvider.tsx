import type { PropsWithChildren } from 'react'

interface Props extends PropsWithChildren {
  /** Each channel keeps a choice of its own. */
  realityChannelId: string
}

export const MapFilterProvider = ({ children }: Props) => children
