import type { PropsWithChildren } from 'react'

/** Has the pane in which whatever stands on the map is shared. */
export const ShareMapObjectPaneProvider = ({ children }: PropsWithChildren) => children
