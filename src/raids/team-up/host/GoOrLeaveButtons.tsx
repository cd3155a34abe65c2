import { type ReactNode, useState } from 'react'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from '../RaidCardContent.module.css'

interface Props {
  goText: string
  goIcon?: string
  go: () => Promise<unknown>
  leaveText: string
  leave: () => unknown
  /** Shown beside the button to leave. */
  children?: ReactNode
}

/** Buttons that take the host a step further, or out. While one is running, the other has to wait. */
export function GoOrLeaveButtons({ goText, goIcon, go, leaveText, leave, children }: Props) {
  const [running, setRunning] = useState<'go' | 'leave'>()
  const run = async (name: 'go' | 'leave', action: () => unknown) => {
    setRunning(name)
    try {
      await action()
    } finally {
      setRunning(undefined)
    }
  }
  return (
    <>
      <UIAsyncButton
        disabled={running === 'leave'}
        uiButtonSlots={goIcon && <UIIcon slot="start" icon={goIcon} />}
        onClick={() => run('go', go)}
      >
        {goText}
      </UIAsyncButton>
      <div className={styles.foot}>
        <UIAsyncButton fill="clear" disabled={running === 'go'} onClick={() => run('leave', leave)}>
          {leaveText}
        </UIAsyncButton>
        {children}
      </div>
    </>
  )
}
