import type { AnchorHTMLAttributes, ButtonHTMLAttributes, RefCallback } from 'react'
import { Link } from 'react-router'
import { isAppPath } from '@/core/url/isAppPath'
import { classNames } from '../classNames'
import type { ThemeColor } from '../text/ThemeColor'
import styles from './UIButton.module.css'

export interface UIButtonProps
  extends Omit<ButtonHTMLAttributes<HTMLElement>, 'color'>,
    Pick<AnchorHTMLAttributes<HTMLElement>, 'href' | 'target' | 'rel'> {
  ref?: RefCallback<HTMLElement>
  color?: ThemeColor | 'blue-grey'
  fill?: 'solid' | 'outline' | 'clear' | 'default'
  /** For an address in the app: replaces this page in the history. */
  replace?: boolean
  /** Makes the button as wide as the element around it. */
  expand?: 'block'
  size?: 'small' | 'default' | 'large'
  /** Height and shadow of the buttons on the discovery site, see `WEBSITE_ROUTES`. */
  discoverySize?: 'default' | 'large'
  discoveryShadow?: 'default' | 'light'
  dataTestId?: string
  dataTestListId?: string
}

/**
 * A button or, with an address, a link that looks like one. Its text is shown in capitals, except in a page's header.
 */
export function UIButton({
  color = 'primary',
  fill = 'solid',
  expand,
  size,
  discoverySize,
  discoveryShadow,
  className,
  dataTestId,
  dataTestListId,
  href,
  replace,
  target,
  rel,
  ...elementProps
}: UIButtonProps) {
  const props = {
    ...elementProps,
    className: classNames(
      styles.button,
      `ion-color ion-color-${color} button-${fill === 'default' ? 'solid' : fill}`,
      expand && styles.block,
      size && styles[size],
      discoverySize && styles[`${discoverySize}Size`],
      discoveryShadow && styles[`${discoveryShadow}Shadow`],
      className,
    ),
    'data-test-id': dataTestId,
    'data-test-list-id': dataTestListId,
  }
  // Links can't be disabled.
  if (href === undefined || props.disabled) return <button type="button" {...props} />
  const link = { ...props, target, rel }
  return isAppPath(href) ? <Link {...link} to={href} replace={replace} /> : <a {...link} href={href} />
}
