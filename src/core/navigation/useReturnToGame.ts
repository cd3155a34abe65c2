import { useCallback } from 'react'
import { AppInterop } from '../host/AppInterop'
import { useNavigate } from './useNavigate'

/** Leads from a page that a game has opened back to the game. Where there is none, it leads into the app. */
export function useReturnToGame(): () => void {
  const navigate = useNavigate()
  return useCallback(() => {
    if (AppInterop.logout()) navigate('/', { replace: true })
  }, [navigate])
}
