import { type ReactNode, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import type { AppFeature } from './GetQuillmarDialogView'

const GetQuillmarDialogView = lazyPart(() => import('./GetQuillmarDialogView'))

export interface GetQuillmarDialogProps {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
  contentClassName?: string
  /** The features of the app to list. */
  features?: readonly AppFeature[]
  /** Replaces the list of the app's features. */
  renderCustomBody?: () => ReactNode
}

/** Offers the phone app to people on the web site or in a game. Its code is loaded when it first opens. */
export function GetQuillmarDialog(props: GetQuillmarDialogProps) {
  const [hasOpened, setHasOpened] = useState(props.isOpen)
  if (props.isOpen && !hasOpened) setHasOpened(true)
  return hasOpened && <GetQuillmarDialogView {...props} />
}
