import { type ReactNode, type Ref, useContext, useEffect, useLayoutEffect, useRef } from 'react'
import { classNames } from '../classNames'
import { DialogTitleIdContext } from '../dialogs/DialogTitle'
import { TestIds } from '../test-ids'
import { PageTitle } from './PageTitle'
import styles from './UIHeader.module.css'

interface Props {
  title?: string
  /** Replaces the title. */
  renderTitle?: () => ReactNode
  renderStart?: () => ReactNode
  /** The element before the title, where `HeaderPicture` draws. */
  pictureRef?: Ref<HTMLDivElement>
  renderEnd?: () => ReactNode
  /** The element at the header's end, where `HeaderEnd` draws. */
  endRef?: Ref<HTMLDivElement>
  /** Removes the shadow below the header. */
  flat?: boolean
  /** Keeps clear of the phone's status bar. */
  respectSafeArea?: boolean
  className?: string
  titleClassName?: string
}

/** The bar at the top of a page, with the page's main heading. In a dialog, that is the dialog's name. */
export function UIHeader({
  title,
  renderTitle,
  renderStart,
  pictureRef,
  renderEnd,
  endRef,
  flat = false,
  respectSafeArea = true,
  className,
  titleClassName,
}: Props) {
  const titleId = useContext(DialogTitleIdContext)
  const Heading = titleId ? 'h2' : 'h1'
  const heading = useRef<HTMLHeadingElement>(null)
  const hasTitle = Boolean(renderTitle || title)
  // If a page has opened without its title, the page itself has the focus, and screen readers haven't said its name.
  useEffect(() => {
    const { activeElement, body } = document
    if (!hasTitle || activeElement === body || !activeElement?.contains(heading.current)) return
    // Dialogs are announced by their title anyway.
    if (activeElement.hasAttribute('aria-labelledby')) return
    heading.current!.focus({ preventScroll: true })
  }, [hasTitle])
  // When a `PaneFrame` makes way for its page, the element around both gets the focus, and then the page's own title.
  useLayoutEffect(
    () => () => {
      if (!heading.current || heading.current !== document.activeElement) return
      heading.current.parentElement!.closest<HTMLElement>('[tabindex]')?.focus({ preventScroll: true })
    },
    [],
  )
  return (
    <header
      className={classNames(styles.header, !flat && styles.raised, respectSafeArea && styles.safe, className)}
      data-test-id={TestIds.UiHeaderId}
    >
      <div className={styles.start}>{renderStart?.()}</div>
      {hasTitle && (
        <div className={styles.middle}>
          <div ref={pictureRef} className={styles.picture} />
          <Heading
            ref={heading}
            id={titleId}
            tabIndex={-1}
            className={classNames(styles.title, titleClassName)}
          >
            {renderTitle?.() ?? <PageTitle>{title}</PageTitle>}
          </Heading>
        </div>
      )}
      {(renderEnd || endRef) && (
        <div ref={endRef} className={styles.end}>
          <div className={styles.ownEnd}>{renderEnd?.()}</div>
        </div>
      )}
    </header>
  )
}
