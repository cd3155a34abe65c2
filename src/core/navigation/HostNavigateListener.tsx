import { useEffect } from 'react'
import { actionDispatcher } from '../host/actionDispatcher'
import { isAppPath } from '../url/isAppPath'
import { useNavigate } from './useNavigate'

/** Goes where the game around the app says, as long as that is in the app. */
export function HostNavigateListener() {
  const navigate = useNavigate()
  useEffect(() => {
    const listener = (path: unknown) => {
      if (typeof path === 'string' && isAppPath(path)) navigate(path)
    }
    actionDispatcher.on('navigate', listener)
    return () => actionDispatcher.off('navigate', listener)
  }, [navigate])
  return null
}
