import type { ReactNode } from 'react'
import { isEmbedded } from '@/core/host/hostBridge'
import { UILink } from '../links/UILink'

interface Props {
  href: string
  children: ReactNode
}

/** Inside a game, makes a link of its children that opens beside the game. Elsewhere they act by themselves. */
export const EmbeddedNewTabLink = ({ href, children }: Props) =>
  isEmbedded ? (
    <UILink href={href} openInNewTab>
      {children}
    </UILink>
  ) : (
    children
  )
