import { type PropsWithChildren, useState } from 'react'
import { IsLoggedInContext } from '@/core/session/IsLoggedInContext'

export function AuthProvider({ children }: PropsWithChildren) {
  const [isLoggedIn] = useState(false)
  return <IsLoggedInContext value={isLoggedIn}>{children}</IsLoggedInContext>
}
