import { type ReactNode, useState } from 'react'
import { normalizeExternalUrl } from '@/ui/links/externalUrl'
import { ChatImageAsset } from '../pictures/ChatImageAsset'
import styles from './LinkedImage.module.css'

interface Props {
  url: string
  canPreview?: boolean
  shouldBlur: boolean
  /** Shown if the address leads to something other than a picture. */
  children?: ReactNode
}

/** The picture to which an address in a text may lead. */
export function LinkedImage({ url, children, ...look }: Props) {
  const [isImage, setIsImage] = useState(true)
  if (!isImage) return children
  return (
    <div className={styles.image} onErrorCapture={() => setIsImage(false)}>
      <ChatImageAsset url={normalizeExternalUrl(url)} {...look} />
    </div>
  )
}
