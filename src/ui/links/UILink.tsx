import { type AnchorHTMLAttributes, type MouseEvent, useContext } from 'react'
import { Link } from 'react-router'
import { isAppPath } from '@/core/url/isAppPath'
import { ExternalLinkConfirmationContext } from './ExternalLinkConfirmationContext'
import { isSafeUrl, normalizeExternalUrl } from './externalUrl'

interface Props extends AnchorHTMLAttributes<HTMLAnchorElement> {
  href: string
  /** For addresses in the app; outside ones always open in a new tab. */
  openInNewTab?: boolean
  /** For outside addresses: the person is asked before one opens. */
  externalLinkShowsConfirmation?: boolean
}

/** A link to a page of the app or to an outside address. A harmful address is shown as plain text. */
export function UILink({ href, openInNewTab, externalLinkShowsConfirmation, ...anchorProps }: Props) {
  const { onClickUrl } = useContext(ExternalLinkConfirmationContext)

  if (isAppPath(href)) {
    return <Link target={openInNewTab ? '_blank' : undefined} {...anchorProps} to={href} />
  }
  if (!isSafeUrl(href)) return <span className={anchorProps.className}>{anchorProps.children}</span>

  const askFirst = (event: MouseEvent) => {
    event.preventDefault()
    onClickUrl(href)
  }
  return (
    <a
      {...anchorProps}
      href={normalizeExternalUrl(href)}
      target="_blank"
      rel="noopener noreferrer"
      onClick={externalLinkShowsConfirmation ? askFirst : anchorProps.onClick}
    />
  )
}
