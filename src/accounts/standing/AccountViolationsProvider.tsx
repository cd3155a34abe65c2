import type { PropsWithChildren } from 'react'

export const AccountViolationsProvider = ({ children }: PropsWithChildren) => children
