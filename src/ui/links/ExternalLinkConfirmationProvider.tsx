import { type PropsWithChildren, useMemo } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { useDialog } from '../dialogs/useDialog'
import { ExternalLinkConfirmationContext } from './ExternalLinkConfirmationContext'
import { isSafeUrl, normalizeExternalUrl } from './externalUrl'

const ExternalLinkDialog = lazyPart(() => import('./ExternalLinkDialog'))

/**
 * The address as the browser will open it, which may differ from how it was written. A user name in front of the host
 * is left out, since it could look like another site.
 */
const readAddress = (url: string): string | undefined => {
  try {
    if (!isSafeUrl(url)) return
    return Object.assign(new URL(normalizeExternalUrl(url)), { username: '', password: '' }).href
  } catch {
    return undefined
  }
}

/** Shows people where a link leads before it takes them out of the app. */
export function ExternalLinkConfirmationProvider({ children }: PropsWithChildren) {
  const { open, dialog } = useDialog((address: string, controls) => (
    <ExternalLinkDialog address={address} {...controls} />
  ))
  const confirmation = useMemo(
    () => ({
      onClickUrl(url: string) {
        const address = readAddress(url)
        if (address) open(address)
      },
    }),
    [open],
  )
  return (
    <ExternalLinkConfirmationContext value={confirmation}>
      {children}
      {dialog}
    </ExternalLinkConfirmationContext>
  )
}
