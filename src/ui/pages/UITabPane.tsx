import { type ComponentProps, useRef } from 'react'
import { classNames } from '../classNames'
import { useReturningFocus } from '../slides/useReturningFocus'
import { PageContent } from './PageContent'
import { UIPane } from './UIPane'
import styles from './UITabPane.module.css'

interface Props
  extends Pick<
    ComponentProps<typeof UIPane>,
    'title' | 'renderHeaderStart' | 'renderHeaderTitle' | 'renderHeaderEnd' | 'scrollable' | 'children'
  > {
  /** The content reaches under the tab bar and takes the header's place. Only screen readers find the title then. */
  isFullScreen?: boolean
}

/** The page of a tab. Its title stays while the content loads, and if that fails. */
export function UITabPane({ scrollable = true, isFullScreen, children, ...header }: Props) {
  const main = useRef<HTMLElement>(null)
  useReturningFocus(main, true)
  return (
    <main ref={main} className={classNames(styles.page, isFullScreen && styles.fullScreen)}>
      <UIPane {...header} scrollable={scrollable} respectSafeArea uiHeaderClassName={styles.header}>
        <div className={scrollable ? styles.column : styles.whole}>
          <PageContent>{children}</PageContent>
        </div>
      </UIPane>
    </main>
  )
}
