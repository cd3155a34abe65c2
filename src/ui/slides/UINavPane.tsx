import type { ComponentProps } from 'react'
import { classNames } from '../classNames'
import { UIPane } from '../pages/UIPane'
import styles from './UINavPane.module.css'

/** A pane for the content of a slide. */
export const UINavPane = ({ className, ...pane }: ComponentProps<typeof UIPane>) => (
  <UIPane {...pane} className={classNames(styles.pane, className)} />
)
