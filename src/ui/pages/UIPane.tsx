import chevronBack from 'ionicons/svg/chevron-back.svg?raw'
import { type ReactNode, useMemo, useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '../actions/UIIconButton'
import { classNames } from '../classNames'
import { TestIds } from '../test-ids'
import { useScrollingByKeyboard } from '../viewport/useScrollingByKeyboard'
import { HeaderPlacesContext } from './HeaderPlacesContext'
import { PageTitleContext } from './PageTitleContext'
import { SafeAreaBottomSpacer } from './SafeAreaBottomSpacer'
import { UIHeader } from './UIHeader'
import styles from './UIPane.module.css'

interface Props {
  /** Even an empty title makes the header show. The content can replace the title with `usePageTitle`. */
  title?: string
  /** Called by the back button, which is only there if this is set. */
  onClickBack?: () => void
  /** Shown after the back button. */
  renderHeaderStart?: () => ReactNode
  renderHeaderTitle?: () => ReactNode
  /** If only the content knows what to show here, let it use `HeaderEnd` instead. */
  renderHeaderEnd?: () => ReactNode
  headerFlat?: boolean
  respectSafeArea?: boolean
  scrollable?: boolean
  className?: string
  contentClassName?: string
  uiHeaderClassName?: string
  ionTitleClassName?: string
  dataTestId?: string
  children?: ReactNode
}

/**
 * A page: a header, if there is anything to show in it, and the content. If the content scrolls, it is in a column as
 * wide as the header's own. Otherwise, it has to lay itself out.
 */
export function UIPane({
  title,
  onClickBack,
  renderHeaderStart,
  renderHeaderTitle,
  renderHeaderEnd,
  headerFlat,
  respectSafeArea,
  scrollable = true,
  className,
  contentClassName,
  uiHeaderClassName,
  ionTitleClassName,
  dataTestId,
  children,
}: Props) {
  const { t } = useTranslation()
  const content = useRef<HTMLDivElement>(null)
  const column = useRef<HTMLDivElement>(null)
  useScrollingByKeyboard(content, column, scrollable)
  const [start, setStart] = useState<HTMLElement | null>(null)
  const [picture, setPicture] = useState<HTMLElement | null>(null)
  const [end, setEnd] = useState<HTMLElement | null>(null)
  const headerPlaces = useMemo(() => ({ start, picture, end }), [start, picture, end])
  const [contentTitle, setContentTitle] = useState<string>()
  const hasHeader =
    title !== undefined || onClickBack || renderHeaderStart || renderHeaderTitle || renderHeaderEnd

  const renderStart = () => (
    <>
      {onClickBack && (
        <UIIconButton
          icon={chevronBack}
          size={26}
          color="dark"
          aria-label={t('BACK')}
          className={styles.back}
          dataTestId={TestIds.HeaderBackBtnId}
          onClick={() => onClickBack()}
        />
      )}
      {renderHeaderStart?.()}
      <div ref={setStart} className={styles.contentStart} />
    </>
  )

  return (
    <div className={classNames(styles.pane, className)} data-test-id={dataTestId}>
      {hasHeader && (
        <UIHeader
          title={contentTitle ?? title}
          renderTitle={renderHeaderTitle}
          renderStart={renderStart}
          pictureRef={setPicture}
          renderEnd={renderHeaderEnd}
          endRef={setEnd}
          flat={headerFlat}
          respectSafeArea={respectSafeArea}
          className={uiHeaderClassName}
          titleClassName={ionTitleClassName}
        />
      )}
      <div
        ref={content}
        className={classNames(styles.content, scrollable && styles.scrollable, contentClassName)}
      >
        <HeaderPlacesContext value={hasHeader ? headerPlaces : undefined}>
          <PageTitleContext value={setContentTitle}>
            {scrollable ? (
              <div ref={column} className={styles.column}>
                {children}
                <SafeAreaBottomSpacer />
              </div>
            ) : (
              children
            )}
          </PageTitleContext>
        </HeaderPlacesContext>
      </div>
    </div>
  )
}
