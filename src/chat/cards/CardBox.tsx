import type { ReactNode } from 'react'
import { UISpinner } from '@/ui/text/UISpinner'
import styles from './CardBox.module.css'

interface Props {
  /** In pixels. It grows with its content. */
  height: number
  isLoading?: boolean
  children?: ReactNode
}

/** Reserves the room of a card in a message while it loads, or if there is none. */
export const CardBox = ({ height, isLoading = false, children }: Props) => (
  <div className={styles.box} style={{ minHeight: height }} aria-busy={isLoading}>
    {isLoading ? <UISpinner size={30} color="dark" /> : children}
  </div>
)
