import type { ComponentProps } from 'react'
import { isEmbedded } from '@/core/host/hostBridge'
import { UIPane } from './UIPane'
import styles from './UITabPane.module.css'

type Props = Pick<ComponentProps<typeof UIPane>, 'title' | 'renderHeaderTitle' | 'scrollable' | 'children'>

/** The page of a tab. Inside a game, the bar above it keeps clear of the phone's status bar already. */
export const UITabPane = ({ scrollable = true, children, ...header }: Props) => (
  <UIPane {...header} scrollable={scrollable} respectSafeArea={!isEmbedded}>
    <main className={scrollable ? styles.column : styles.whole}>{children}</main>
  </UIPane>
)
