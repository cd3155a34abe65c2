import { createContext, useContext } from 'react'

export const IsLayerOpenContext = createContext(true)

/** Whether the dialog around the component is open; true if there is none. Dialogs inside it close with it. */
export const useIsLayerOpen = (): boolean => useContext(IsLayerOpenContext)
