import { useEffect, useEffectEvent } from 'react'
import type { ActionData } from './actionData'
import { useUrlAction } from './UrlActionContext'

interface Props {
  /** The action waits while this is false. Pages pass `isActivePage` of `useQuillmarPage`. */
  isActive: boolean
  /** Returns true when the screen has handled the action. Otherwise the action waits for another one. */
  onNewAction: (actionName: string, actionData: ActionData) => boolean
}

/** Hands a screen the actions that addresses ask for. */
export function UrlActionListener({ isActive, onNewAction }: Props) {
  const { pendingAction, consumeAction } = useUrlAction()
  const handle = useEffectEvent(onNewAction)
  useEffect(() => {
    if (!isActive || !pendingAction) return
    if (handle(pendingAction.actionName, pendingAction.actionData)) consumeAction()
  }, [isActive, pendingAction, consumeAction])
  return null
}
