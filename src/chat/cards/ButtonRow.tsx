import type { ComponentProps } from 'react'
import { classNames } from '@/ui/classNames'
import { UISpinner } from '@/ui/text/UISpinner'
import styles from './ButtonRow.module.css'
import type { CardBox } from './CardBox'

/** The height of small buttons in pixels. */
export const BUTTON_ROW_HEIGHT = 29

/** The buttons below a message's text. In a `LazyCard`, this reserves their room, or none if the height is 0. */
export const ButtonRow = ({
  height = BUTTON_ROW_HEIGHT,
  isLoading = false,
  children,
}: Omit<ComponentProps<typeof CardBox>, 'height'> & { height?: number }) => (
  <div
    className={classNames(styles.row, isLoading && styles.loading, height === 0 && !children && styles.none)}
    style={isLoading ? { height } : { minHeight: height }}
    aria-busy={isLoading}
  >
    {isLoading ? <UISpinner size={20} color="dark" /> : children}
  </div>
)
