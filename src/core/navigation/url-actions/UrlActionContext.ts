import { createContext, useContext } from 'react'
import type { ActionData } from './actionData'

export interface PendingAction {
  /** One of `UrlAction`, or whatever somebody wrote into the address. */
  actionName: string
  actionData: ActionData
  /** The map's part of the address's query, such as "?mapObjId=park-1". Pass it on when going to the map later. */
  mapSearch: string
}

export interface UrlActions {
  /** An action from an address that no screen has handled yet. */
  pendingAction: PendingAction | null
  /** Returns the action and removes it, so that no other screen handles it. */
  consumeAction(): PendingAction | null
}

export const UrlActionContext = createContext<UrlActions>({ pendingAction: null, consumeAction: () => null })

/** To handle actions on a screen, use `UrlActionListener`. */
export const useUrlAction = (): UrlActions => useContext(UrlActionContext)
