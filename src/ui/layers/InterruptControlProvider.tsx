import { type PropsWithChildren, useState } from 'react'
import { EventEmitter } from '@/core/events/EventEmitter'
import { type InterruptControl, InterruptControlContext } from './InterruptControlContext'

const DISMISS = 'DISMISS_ACTIVE_INTERRUPTS'

function createInterruptControl(): InterruptControl {
  const events = new EventEmitter()
  return {
    listenToDismiss: (handler) => events.on(DISMISS, handler),
    stopListeningToDismiss: (handler) => events.off(DISMISS, handler),
    dismissAllActiveInterrupts: () => events.dispatch(DISMISS),
  }
}

export function InterruptControlProvider({ children }: PropsWithChildren) {
  const [control] = useState(createInterruptControl)
  return <InterruptControlContext value={control}>{children}</InterruptControlContext>
}
