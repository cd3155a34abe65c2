import { useCallback } from 'react'
import { AppInterop } from '../host/AppInterop'
import { useNavigate } from './useNavigate'

/** Leads back to the game from a page that the game has opened. Without a game, it leads into the app. */
export function useReturnToGame(): () => void {
  const navigate = useNavigate()
  return useCallback(() => {
    if (AppInterop.logout()) navigate('/', { replace: true })
  }, [navigate])
}
