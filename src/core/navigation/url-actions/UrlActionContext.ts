import { createContext, useContext } from 'react'
import type { ActionData } from './actionData'

export interface PendingAction {
  /** One of `UrlAction`, or whatever somebody has written into an address. */
  actionName: string
  actionData: ActionData
}

export interface UrlActions {
  /** What an address has asked for and no screen has done yet. */
  pendingAction: PendingAction | null
  /** Takes the action, so that nobody else does. */
  consumeAction(): PendingAction | null
}

export const UrlActionContext = createContext<UrlActions>({ pendingAction: null, consumeAction: () => null })

/** To handle actions on a screen, use `UrlActionListener`. */
export const useUrlAction = (): UrlActions => useContext(UrlActionContext)
