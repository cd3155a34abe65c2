import { createContext } from 'react'
import type { StoreReader } from './StoreReader'

/** Takes in what the components below read. Whoever can't draw them learns from it when their data changes. */
export const StoreReadersContext = createContext<Set<StoreReader> | null>(null)
