import { useEffect, useEffectEvent, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '../buttons/UIAsyncButton'
import { classNames } from '../classNames'
import centred from '../pages/centred.module.css'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import styles from './ErrorPanel.module.css'

interface Props {
  errorMessage: string
  errorExplanation?: string
  close?: () => unknown
  /** The text of the close button. */
  closeText?: string
  reload?: () => unknown
  /** Called once when the panel shows, for instance to report the failure. */
  onMount?: () => void
  /** For a card instead of a page. */
  isSmall?: boolean
}

/** Stands in for a page whose data could not be loaded. Offline, it says so, unless there is an explanation. */
export function ErrorPanel({
  errorMessage,
  errorExplanation,
  close,
  closeText,
  reload,
  onMount,
  isSmall,
}: Props) {
  const { t } = useTranslation()
  // Read only once: when the network is back, another attempt starts, and nothing new has failed.
  const [isOffline] = useState(() => !navigator.onLine)
  const tellMount = useEffectEvent(() => onMount?.())
  useEffect(() => tellMount(), [])

  const renderButton = (label: string, onClick: () => unknown) => (
    <UIAsyncButton color="secondary" onClick={() => onClick()}>
      {label}
    </UIAsyncButton>
  )

  return (
    <div className={classNames(centred.column, styles.panel, isSmall && styles.small)} role="alert">
      <UIText variant={isSmall ? 'h4' : 'h3'} weight="semiBold" color="dark">
        {isOffline && !errorExplanation ? t('OFFLINE') : errorMessage}
      </UIText>
      {errorExplanation && (
        <>
          <UISpacer h={24} />
          <UIText variant="subtitle1" color="dark">
            {errorExplanation}
          </UIText>
        </>
      )}
      <UISpacer h={24} />
      <div className={styles.buttons}>
        {close && renderButton(closeText ?? t('CLOSE'), close)}
        {reload && renderButton(t('RELOAD'), reload)}
      </div>
    </div>
  )
}
