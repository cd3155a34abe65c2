import { type ReactNode, useEffect, useId, useRef } from 'react'
import { UIText } from '../text/UIText'
import { UIPopper, type UIPopperProps } from './UIPopper'
import styles from './UITooltip.module.css'

interface Props
  extends Pick<
    UIPopperProps,
    'isOpen' | 'placement' | 'container' | 'className' | 'onClickAway' | 'children'
  > {
  tooltipContent: ReactNode
  backgroundColor?: 'secondary' | 'dark' | 'medium' | 'light'
  /** Called on a tap on the bubble. */
  onClick?: () => void
}

const FOCUSABLE = 'a, button, input, select, textarea, [tabindex]'

/** A coloured bubble with a hint about its children. Screen readers say it after their name. */
export function UITooltip({
  isOpen,
  tooltipContent,
  backgroundColor = 'secondary',
  onClick,
  children,
  ...popper
}: Props) {
  const id = useId()
  const described = useRef<HTMLDivElement>(null)
  useEffect(() => {
    const element = described.current?.querySelector(FOCUSABLE)
    if (!isOpen || !element) return
    element.setAttribute('aria-describedby', id)
    return () => element.removeAttribute('aria-describedby')
  }, [isOpen, id])

  const renderBubble = () => (
    <div id={id} role="tooltip">
      {typeof tooltipContent === 'string' ? (
        <UIText weight="semiBold">{tooltipContent}</UIText>
      ) : (
        tooltipContent
      )}
    </div>
  )
  return (
    <UIPopper
      {...popper}
      isOpen={isOpen}
      showArrow
      renderPopperContent={renderBubble}
      onClickPopperContent={onClick}
      popperRootClassName={`${styles.tooltip} ion-color ion-color-${backgroundColor}`}
      popperContentClassName={styles.bubble}
    >
      <div ref={described} className={styles.described}>
        {children}
      </div>
    </UIPopper>
  )
}
