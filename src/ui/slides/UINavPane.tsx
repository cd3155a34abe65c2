import type { ComponentProps } from 'react'
import { classNames } from '../classNames'
import { PageContent } from '../pages/PageContent'
import { UIPane } from '../pages/UIPane'
import styles from './UINavPane.module.css'

/** A pane for the content of a slide. If the content fails, the title and the back button still work. */
export const UINavPane = ({ className, children, ...pane }: ComponentProps<typeof UIPane>) => (
  <UIPane {...pane} className={classNames(styles.pane, className)}>
    <PageContent>{children}</PageContent>
  </UIPane>
)
