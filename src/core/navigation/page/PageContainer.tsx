import { type PropsWithChildren, useEffect, useRef, useState } from 'react'
import { hideKeyboard } from '../../device/hideKeyboard'
import { useKeyboard } from '../../device/KeyboardContext'
import styles from './PageContainer.module.css'
import { PAGE_ID_ATTRIBUTE, QuillmarPageProvider } from './QuillmarPageProvider'

export interface PageContainerProps extends PropsWithChildren {
  /** A page inside another one is active only while the outer one is interactive. */
  isActivePage: boolean
  pageClassname?: string
  contentClassname?: string
}

/** A full-screen page that stays mounted while others are in front of it, without costing any layout. */
export function PageContainer({
  isActivePage,
  pageClassname = '',
  contentClassname = '',
  children,
}: PageContainerProps) {
  const [pageId] = useState(() => `quillmar-page-id-${crypto.randomUUID()}`)
  const { isKeyboardOpen } = useKeyboard()
  const wasActive = useRef(isActivePage)

  useEffect(() => {
    if (wasActive.current && !isActivePage && isKeyboardOpen) hideKeyboard()
    wasActive.current = isActivePage
  })

  return (
    <QuillmarPageProvider isActivePage={isActivePage} pageId={pageId}>
      <div
        {...{ [PAGE_ID_ATTRIBUTE]: pageId }}
        className={`${styles.page} ${pageClassname}`}
        hidden={!isActivePage}
      >
        <div className={`${styles.content} ${contentClassname}`}>{children}</div>
      </div>
    </QuillmarPageProvider>
  )
}
