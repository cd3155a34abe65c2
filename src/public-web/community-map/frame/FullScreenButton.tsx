import contract from 'ionicons/svg/contract.svg?raw'
import expand from 'ionicons/svg/expand.svg?raw'
import { useSyncExternalStore } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MapRoundButton } from '@/ui/actions/MapRoundButton'
import { UIIcon } from '@/ui/text/UIIcon'

function subscribe(onChange: () => void) {
  document.addEventListener('fullscreenchange', onChange)
  return () => document.removeEventListener('fullscreenchange', onChange)
}

/**
 * Lets the whole page fill the screen, and not only the map, as the map's own button would: dialogs and messages are
 * outside the map. Not every phone supports this.
 */
export function FullScreenButton() {
  const { t } = useTranslation()
  const isFull = useSyncExternalStore(subscribe, () => document.fullscreenElement !== null)
  if (!document.fullscreenEnabled) return null
  const toggle = () => (isFull ? document.exitFullscreen() : document.documentElement.requestFullscreen())
  return (
    <MapRoundButton
      aria-label={t('FULL_SCREEN')}
      aria-pressed={isFull}
      // The browser reports by itself why it refuses.
      onClick={() => toggle().catch(() => {})}
    >
      <UIIcon icon={isFull ? contract : expand} size={24} color="dark" />
    </MapRoundButton>
  )
}
