import type { ReactNode } from 'react'
import { classNames } from '@/ui/classNames'
import { UISpinner } from '@/ui/text/UISpinner'
import styles from './ComposerButton.module.css'

interface Props {
  /** What the button does, for those who don't see the icon. */
  label: string
  onClick: () => void
  /** Whether the person has to wait for what it does. */
  isBusy?: boolean
  /** Whether what it opens is on the screen. */
  isOpen?: boolean
  /** Whether what it stands for is going on. */
  isOn?: boolean
  dataTestId?: string
  children: ReactNode
}

/** One of the icons beside the text that somebody writes. */
export const ComposerButton = ({ label, onClick, isBusy, isOpen, isOn, dataTestId, children }: Props) => (
  <button
    type="button"
    aria-label={label}
    aria-busy={isBusy}
    aria-expanded={isOpen}
    disabled={isBusy}
    className={classNames(styles.button, isOn && styles.on)}
    data-test-id={dataTestId}
    onClick={onClick}
  >
    {isBusy ? <UISpinner /> : children}
  </button>
)
