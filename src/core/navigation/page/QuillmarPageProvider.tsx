import { type PropsWithChildren, useMemo } from 'react'
import { QuillmarPageContext } from './QuillmarPageContext'

export const PAGE_ID_ATTRIBUTE = 'data-page-id'

interface Props extends PropsWithChildren {
  isActivePage: boolean
  /** The value of `PAGE_ID_ATTRIBUTE` on the page's root element. */
  pageId: string
}

export function QuillmarPageProvider({ isActivePage, pageId, children }: Props) {
  const page = useMemo(
    () => ({
      isActivePage,
      isInteractive: isActivePage,
      getPageEl: () => document.querySelector<HTMLElement>(`[${PAGE_ID_ATTRIBUTE}="${pageId}"]`),
    }),
    [isActivePage, pageId],
  )
  return <QuillmarPageContext value={page}>{children}</QuillmarPageContext>
}
