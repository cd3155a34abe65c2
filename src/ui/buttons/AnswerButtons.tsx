import { useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import styles from './AnswerButtons.module.css'
import { UIAsyncButton } from './UIAsyncButton'

interface Props {
  /** Like the action of a `UIAsyncButton`, both tell the person themselves when they fail. */
  accept: () => Promise<unknown>
  decline: () => Promise<unknown>
  /** Whose request it is. It tells the buttons of one row from those of the others. */
  name?: string
  /** What declining is called here. */
  declineText?: TextKey
  acceptTestId?: string
  declineTestId?: string
  acceptTestListId?: string
  declineTestListId?: string
  className?: string
}

/** Answers a request. While one answer is on its way, the other can't be given. Taps don't reach the row around. */
export function AnswerButtons({
  name,
  declineText = 'DECLINE',
  acceptTestId,
  declineTestId,
  acceptTestListId,
  declineTestListId,
  className,
  ...answers
}: Props) {
  const { t } = useTranslation()
  const [running, setRunning] = useState<'accept' | 'decline'>()

  const renderButton = (answer: 'accept' | 'decline', label: string) => (
    <UIAsyncButton
      size="small"
      color={answer === 'accept' ? 'primary' : 'light'}
      disabled={running !== undefined && running !== answer}
      aria-label={name && `${label}, ${name}`}
      dataTestId={answer === 'accept' ? acceptTestId : declineTestId}
      dataTestListId={answer === 'accept' ? acceptTestListId : declineTestListId}
      onClick={async (event) => {
        event.stopPropagation()
        setRunning(answer)
        await answers[answer]().finally(() => setRunning(undefined))
      }}
    >
      {label}
    </UIAsyncButton>
  )
  return (
    <div className={classNames(styles.buttons, className)}>
      {renderButton('accept', t('ACCEPT'))}
      {renderButton('decline', t(declineText))}
    </div>
  )
}
