import { useEffect, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { LandingPage } from '@/accounts/landing/LandingPage'
import { checkSession } from './checkSession'

/** Asks the backend who is here, and then shows the screen for them. */
export function AppBootController() {
  const environment = useRelayEnvironment()
  const [isInitializing, setIsInitializing] = useState(true)

  useEffect(() => {
    const finish = () => setIsInitializing(false)
    checkSession(environment).then(finish, finish)
  }, [environment])

  return isInitializing ? null : <LandingPage />
}
