import { type ReactElement, useRef } from 'react'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { ListViewport } from '@/ui/lists/ListViewport'
import styles from './NearbyCards.module.css'

const CARD_HEIGHT = 190

/** A long list of cards. If one fails to render, the others stay. */
export function NearbyCards({ children }: { children: ReactElement[] }) {
  const viewport = useRef<HTMLDivElement>(null)
  return (
    <ListViewport
      viewport={viewport}
      className={styles.viewport}
      contentClassName={styles.cards}
      rowHeight={CARD_HEIGHT}
      onNearEnd={() => {}}
    >
      {children.map((card) => (
        <UIErrorBoundary key={card.key}>{card}</UIErrorBoundary>
      ))}
    </ListViewport>
  )
}
