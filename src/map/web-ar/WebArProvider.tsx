import type { PropsWithChildren } from 'react'

/** Shows scenes over the map. */
export const WebArProvider = ({ children }: PropsWithChildren) => children
