import { type ReactNode, useId } from 'react'
import { classNames } from '../classNames'
import { UILink } from '../links/UILink'
import { UIText } from '../text/UIText'
import styles from './PictureRow.module.css'

interface Props {
  picture?: ReactNode
  /** A string gets the look of a name. */
  name: ReactNode
  /** What the row's look means, such as "Unread". Screen readers say it after the name, if the row can be tapped. */
  state?: string | false
  /** The name has a link in it. A tap there opens the link, and reaches the row, too. */
  hasLink?: boolean
  /** A string is cut off after two lines. */
  details?: ReactNode
  time?: string
  /** A badge, a count, or controls. Their taps also reach the row, unless they stop the event. */
  end?: ReactNode
  /** Where the row leads. */
  href?: string
  onClick?: () => void
  /** Makes the row a check box for screen readers. The visible check box has to be in `end`. */
  isChecked?: boolean
  /** `onClick` is still called, so that it can say why the row is disabled. */
  isDisabled?: boolean
  className?: string
  /** The class of the element around the name and the details. */
  textClassName?: string
  dataTestId?: string
  dataTestListId?: string
  dataTestName?: string
  dataTestTextListId?: string
}

/** One thing in a list, with its picture and name. The whole row can be tapped; the keyboard focuses the name. */
export function PictureRow({
  picture,
  name,
  state,
  hasLink,
  details,
  time,
  end,
  href,
  onClick,
  isChecked,
  isDisabled,
  className,
  textClassName,
  dataTestId,
  dataTestListId,
  dataTestName,
  dataTestTextListId,
}: Props) {
  const titleId = useId()
  const stateId = useId()
  const title =
    typeof name === 'string' ? (
      <UIText weight="bold" color="dark">
        {name}
      </UIText>
    ) : (
      name
    )
  const renderName = () => {
    if (href !== undefined)
      return (
        <UILink href={href} className={styles.action}>
          {title}
        </UILink>
      )
    if (!onClick) return title
    if (hasLink)
      return (
        <>
          {/* Nothing in a button can be tapped on its own, so this one is behind the name. */}
          <button
            type="button"
            aria-labelledby={titleId}
            aria-describedby={state ? stateId : undefined}
            className={classNames(styles.action, styles.behind)}
          />
          <div id={titleId} className={styles.withLink}>
            {title}
          </div>
        </>
      )
    return (
      <button
        type="button"
        {...(isChecked !== undefined && { role: 'checkbox', 'aria-checked': isChecked })}
        aria-disabled={isDisabled}
        aria-describedby={state ? stateId : undefined}
        className={styles.action}
      >
        {title}
      </button>
    )
  }
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the button in it is for the keyboard
    // biome-ignore lint/a11y/useKeyWithClickEvents: a key on that button causes a click, which comes here
    <div
      className={classNames(styles.row, className)}
      data-test-id={dataTestId}
      data-test-list-id={dataTestListId}
      data-test-name={dataTestName}
      onClick={onClick}
    >
      {picture}
      <div className={classNames(styles.text, textClassName)} data-test-list-id={dataTestTextListId}>
        {renderName()}
        {state && (
          <span id={stateId} hidden>
            {state}
          </span>
        )}
        {typeof details === 'string' && details ? (
          <UIText variant="bodyMd" color="medium" className={styles.details}>
            {details}
          </UIText>
        ) : (
          details
        )}
      </div>
      {(time || end) && (
        <div className={styles.end}>
          {time && (
            <UIText variant="caption" color="medium">
              {time}
            </UIText>
          )}
          {end}
        </div>
      )}
    </div>
  )
}
