import type { PropsWithChildren } from 'react'

interface Props extends PropsWithChildren {
  /** Lets everything through, and remembers the choices. */
  disableFiltering: boolean
}

/** Remembers what the list of what is near is narrowed to. The map shows the same while the list is open. */
export const MapObjectFilteringProvider = ({ children }: Props) => children
