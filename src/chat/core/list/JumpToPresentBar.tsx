import { type MouseEvent, type RefObject, useState, useSyncExternalStore } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import type { MessageStore } from '../store/MessageStore'
import styles from './JumpToPresentBar.module.css'

interface Props {
  store: MessageStore
  /** Resolves when it has happened, or has failed. */
  showNewest: () => Promise<void>
  /** People go on from here when the bar has gone. */
  next: RefObject<HTMLElement | null>
}

/** Leads whoever reads older messages to the newer ones below. */
export function JumpToPresentBar({ store, showNewest, next }: Props) {
  const { t } = useTranslation()
  const hasUnseen = useSyncExternalStore(store.subscribe, store.hasUnseen)
  const [isJumping, setIsJumping] = useState(false)
  if (!hasUnseen) return null

  const jump = async ({ currentTarget }: MouseEvent) => {
    if (document.activeElement === currentTarget) next.current!.focus({ preventScroll: true })
    setIsJumping(true)
    await showNewest()
    setIsJumping(false)
  }
  return (
    <button type="button" className={styles.bar} disabled={isJumping} onClick={jump}>
      <UIText variant="h5" weight="medium" color="white">
        {t('YOURE_VIEWING_OLDER_MESSAGES')}
      </UIText>
      {!isJumping && (
        <UIText variant="h5" weight="bold" color="white">
          {t('JUMP_TO_PRESENT')}
        </UIText>
      )}
    </button>
  )
}
