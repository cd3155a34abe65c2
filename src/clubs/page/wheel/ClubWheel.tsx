import { type ReactNode, useEffect, useRef } from 'react'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { TestIds } from '@/ui/test-ids'
import { IntersectionViewportProvider } from '@/ui/viewport/IntersectionViewportProvider'
import { scrollSideways } from '@/ui/viewport/scrollSideways'
import { useClubsPageState } from '../../current/ClubsPageStateContext'
import styles from './ClubWheel.module.css'
import { CreateClubButton } from './CreateClubButton'

/** A row of groups that starts with the button for a new one. The group that is open scrolls into view. */
export function ClubWheel({ children }: { children?: ReactNode }) {
  const { isInteractive } = useQuillmarPage()
  const { clubIds, currentClubId } = useClubsPageState()
  const place = currentClubId ? clubIds.indexOf(currentClubId) : -1
  const frame = useRef<HTMLDivElement>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: also runs when the person comes back to the tab, or when the group has moved in the row
  useEffect(() => {
    if (!currentClubId) return
    const current = frame.current!.querySelector(`[data-club-id="${CSS.escape(currentClubId)}"]`)
    const behavior = prefersReducedMotion() ? 'auto' : 'smooth'
    current?.scrollIntoView({ behavior, block: 'nearest', inline: 'center' })
  }, [currentClubId, place, isInteractive])
  return (
    <div ref={frame}>
      <IntersectionViewportProvider
        className={styles.wheel}
        data-test-id={TestIds.ClubListWheelId}
        onWheel={scrollSideways}
      >
        <CreateClubButton />
        {children}
      </IntersectionViewportProvider>
    </div>
  )
}
