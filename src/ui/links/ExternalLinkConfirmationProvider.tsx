import { type PropsWithChildren, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import { ExternalLinkConfirmationContext } from './ExternalLinkConfirmationContext'
import { isSafeUrl, normalizeExternalUrl } from './externalUrl'

const ExternalLinkDialog = lazyPart(() => import('./ExternalLinkDialog'))

/** The address as the browser will open it, whatever it was written to look like. */
const readAddress = (url: string): string | undefined => {
  try {
    return isSafeUrl(url) ? new URL(normalizeExternalUrl(url)).href : undefined
  } catch {
    return undefined
  }
}

/** Shows people where a link leads before they leave the app by it. */
export function ExternalLinkConfirmationProvider({ children }: PropsWithChildren) {
  const [link, setLink] = useState({ address: '', isOpen: false, clicks: 0 })
  const [confirmation] = useState(() => ({
    onClickUrl(url: string) {
      const address = readAddress(url)
      if (address) setLink(({ clicks }) => ({ address, isOpen: true, clicks: clicks + 1 }))
    },
  }))

  return (
    <ExternalLinkConfirmationContext value={confirmation}>
      {children}
      {link.address && (
        // Each click tries anew, should the dialog have failed before.
        <UIErrorBoundarySilent key={link.clicks}>
          <ExternalLinkDialog
            address={link.address}
            isOpen={link.isOpen}
            close={() => setLink((link) => ({ ...link, isOpen: false }))}
          />
        </UIErrorBoundarySilent>
      )}
    </ExternalLinkConfirmationContext>
  )
}
