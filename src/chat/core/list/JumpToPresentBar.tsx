import { type MouseEvent, type RefObject, useState, useSyncExternalStore } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import type { MessageStore } from '../store/MessageStore'
import styles from './JumpToPresentBar.module.css'

interface Props {
  store: MessageStore
  /** Resolves once that has worked or failed. */
  showNewest: () => Promise<void>
  /** Takes the focus when the bar disappears. */
  next: RefObject<HTMLElement | null>
}

/** Takes somebody who is reading older messages to the newest ones. */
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
      <UIText variant="h5" weight="medium">
        {t('YOURE_VIEWING_OLDER_MESSAGES')}
      </UIText>
      {!isJumping && (
        <UIText variant="h5" weight="bold">
          {t('JUMP_TO_PRESENT')}
        </UIText>
      )}
    </button>
  )
}
