import type { MouseEvent } from 'react'
import { classNames } from '../classNames'
import { UILink } from '../links/UILink'
import { UIText } from '../text/UIText'
import styles from './MenuRow.module.css'
import { MenuRowContent, type MenuRowProps } from './MenuRowContent'

interface Props extends MenuRowProps {
  href: string
  openInNewTab?: boolean
}

const swallow = (event: MouseEvent) => {
  event.preventDefault()
  event.stopPropagation()
}

/** A row of a menu that leads to a page of the app or to an outside address. */
export const UILinkMenuItem = ({
  name,
  href,
  openInNewTab = true,
  disabled,
  onClick,
  variant = 'connected',
  dataTestId,
  ...end
}: Props) => (
  <UILink
    href={href}
    openInNewTab={openInNewTab}
    className={classNames(styles.row, styles[variant], disabled && styles.disabled)}
    aria-disabled={disabled}
    onClick={disabled ? swallow : onClick}
    data-test-id={dataTestId}
  >
    <MenuRowContent {...end}>
      <UIText weight="bold">{name}</UIText>
    </MenuRowContent>
  </UILink>
)
