import type { ReactNode } from 'react'
import styles from './CardIconButton.module.css'

interface Props {
  /** The accessible name: what the button does. */
  name: string
  icon: ReactNode
  dataTestListId?: string
  onClick: () => void
}

/** A round button on a card. Its clicks are not passed on to the card. */
export const CardIconButton = ({ name, icon, dataTestListId, onClick }: Props) => (
  <button
    type="button"
    aria-label={name}
    className={styles.button}
    data-test-list-id={dataTestListId}
    onClick={(event) => {
      event.stopPropagation()
      onClick()
    }}
  >
    {icon}
  </button>
)
