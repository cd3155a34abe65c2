import { type ReactNode, useRef } from 'react'
import { useScrollingByKeyboard } from '@/ui/viewport/useScrollingByKeyboard'
import styles from './AccountSetupSlideLayout.module.css'
import { AccountSetupSlideTitle } from './AccountSetupSlideTitle'

interface Props {
  title: string
  subtitle?: string
  children: ReactNode
  /** Stays at the foot of the screen, however long the content is. */
  submit: ReactNode
}

export function AccountSetupSlideLayout({ title, subtitle, children, submit }: Props) {
  const viewport = useRef<HTMLDivElement>(null)
  const content = useRef<HTMLDivElement>(null)
  useScrollingByKeyboard(viewport, content)
  return (
    <div className={styles.slide}>
      <div ref={viewport} className={styles.viewport}>
        <div ref={content} className={styles.content}>
          <AccountSetupSlideTitle title={title} subtitle={subtitle} />
          {children}
        </div>
      </div>
      <div className={styles.submit}>{submit}</div>
    </div>
  )
}
