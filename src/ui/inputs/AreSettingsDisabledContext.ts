import { createContext } from 'react'

/** Whether all settings inside are disabled. When undefined, each setting uses its own `disabled`. */
export const AreSettingsDisabledContext = createContext<boolean | undefined>(undefined)
