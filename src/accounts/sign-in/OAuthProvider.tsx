import type { PropsWithChildren } from 'react'

export const OAuthProvider = ({ children }: PropsWithChildren) => children
