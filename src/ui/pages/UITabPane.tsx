import type { ComponentProps } from 'react'
import { isEmbedded } from '@/core/host/hostBridge'
import { classNames } from '../classNames'
import { PageContent } from './PageContent'
import { UIPane } from './UIPane'
import styles from './UITabPane.module.css'

interface Props
  extends Pick<ComponentProps<typeof UIPane>, 'title' | 'renderHeaderTitle' | 'scrollable' | 'children'> {
  /** The content reaches under the tab bar and takes the header's place. Only screen readers find the title then. */
  isFullScreen?: boolean
}

/**
 * The page of a tab. Its title stays, whatever its content waits for or fails over. Inside a game, the bar above it
 * keeps clear of the phone's status bar already.
 */
export function UITabPane({ scrollable = true, isFullScreen, children, ...header }: Props) {
  return (
    <main className={classNames(styles.page, isFullScreen && styles.fullScreen)}>
      <UIPane
        {...header}
        scrollable={scrollable}
        respectSafeArea={!isEmbedded}
        uiHeaderClassName={styles.header}
      >
        <div className={scrollable ? styles.column : styles.whole}>
          <PageContent>{children}</PageContent>
        </div>
      </UIPane>
    </main>
  )
}
