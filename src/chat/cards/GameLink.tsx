import type { ReactNode } from 'react'
import { UIButton } from '@/ui/buttons/UIButton'
import { isSafeUrl, normalizeExternalUrl } from '@/ui/links/externalUrl'

interface Props {
  url: string
  /** Called before the link opens. */
  onClick: () => void
  icon: ReactNode
  children: ReactNode
}

/** Leads from a message into a game. Without an address, or with one that could do harm, there is no link. */
export const GameLink = ({ url, onClick, icon, children }: Props) =>
  url && isSafeUrl(url) ? (
    <UIButton
      size="small"
      href={normalizeExternalUrl(url)}
      target="_blank"
      rel="noopener noreferrer"
      onClick={onClick}
    >
      <span slot="start">{icon}</span>
      {children}
    </UIButton>
  ) : null
