import type { PropsWithChildren } from 'react'

/** Opens what can be done with a message of the open chat. */
export const ChatMessageControls = ({ children }: PropsWithChildren) => children
