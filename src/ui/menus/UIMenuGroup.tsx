import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode, useId } from 'react'
import { classNames } from '../classNames'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import type { MenuRowProps } from './MenuRowContent'
import { UILinkMenuItem } from './UILinkMenuItem'
import styles from './UIMenuGroup.module.css'
import { UIMenuItem } from './UIMenuItem'

interface Props extends Pick<MenuRowProps, 'variant' | 'disabled'> {
  label?: string
  /** `UIMenuItem` and `UILinkMenuItem`; nothing else shows. */
  children: ReactNode
}

const isRow = (child: ReactNode): child is ReactElement<MenuRowProps> =>
  isValidElement(child) && (child.type === UIMenuItem || child.type === UILinkMenuItem)

/** Rows under a label. Disabled rows can't be tapped here. */
export function UIMenuGroup({ label, variant = 'connected', disabled = false, children }: Props) {
  const labelId = useId()
  const rows = Children.toArray(children)
    .filter(isRow)
    .map((row) => {
      const isDisabled = disabled || row.props.disabled
      return cloneElement(row, {
        variant,
        disabled: isDisabled,
        onClick: isDisabled ? undefined : row.props.onClick,
      })
    })
  const isOff = rows.every((row) => row.props.disabled)

  return (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset is for inputs
    <div role="group" aria-labelledby={label && labelId} aria-disabled={isOff}>
      {label && (
        <>
          <div id={labelId} className={classNames(styles.label, isOff && styles.off)}>
            <UIText weight="bold" color="medium" textTransform="uppercase">
              {label}
            </UIText>
          </div>
          <UISpacer h={8} />
        </>
      )}
      <div className={classNames(variant === 'connected' && styles.card)}>{rows}</div>
    </div>
  )
}
