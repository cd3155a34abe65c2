import { createContext } from 'react'
import type { StoreReader } from './StoreReader'

/** Collects the readers of the components below, which tell after a render error when the data has changed. */
export const StoreReadersContext = createContext<Set<StoreReader> | null>(null)
