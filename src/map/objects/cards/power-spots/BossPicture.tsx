import { useState } from 'react'
import { UIImage } from '@/ui/images/UIImage'
import styles from './PowerspotPicture.module.css'

/** Whom people fight there. Nothing when the picture does not load. */
export function BossPicture({ src }: { src: string }) {
  const [failedUrl, setFailedUrl] = useState<string>()
  if (src === failedUrl) return null
  return (
    <UIImage src={src} width={50} height={50} className={styles.boss} onError={() => setFailedUrl(src)} />
  )
}
