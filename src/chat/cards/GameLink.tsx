import type { ReactNode } from 'react'
import { AppInterop } from '@/core/host/AppInterop'
import { isEmbedded } from '@/core/host/hostBridge'
import { UIButton } from '@/ui/buttons/UIButton'
import { isSafeUrl, normalizeExternalUrl } from '@/ui/links/externalUrl'

interface Props {
  url: string
  /** Called before the link opens. */
  onClick: () => void
  icon: ReactNode
  children: ReactNode
}

/**
 * Leads from a message into a game. Inside a game, that game also closes the app, which would cover what has opened.
 * Without an address, or with one that could do harm, there is no link.
 */
export const GameLink = ({ url, onClick, icon, children }: Props) =>
  url && isSafeUrl(url) ? (
    <UIButton
      size="small"
      href={normalizeExternalUrl(url)}
      target="_blank"
      rel="noopener noreferrer"
      onClick={() => {
        onClick()
        if (isEmbedded) AppInterop.logout()
      }}
    >
      <span slot="start">{icon}</span>
      {children}
    </UIButton>
  ) : null
