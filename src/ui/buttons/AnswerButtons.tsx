import { useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { classNames } from '../classNames'
import styles from './AnswerButtons.module.css'
import { UIAsyncButton } from './UIAsyncButton'

interface Props {
  /** Like the action of a `UIAsyncButton`, both have to tell the person about a failure themselves. */
  accept: () => Promise<unknown>
  decline: () => Promise<unknown>
  /** Whose request it is. This distinguishes the buttons of one row from those of the others. */
  name?: string
  /** The text of the button to decline. */
  declineText?: TextKey
  acceptTestId?: string
  declineTestId?: string
  acceptTestListId?: string
  declineTestListId?: string
  className?: string
}

/** Answers a request. While one answer is being sent, the other can't be given. Taps don't reach the row behind. */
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
