import { lazyPart } from '@/core/loading/lazyPart'
import styles from './MarkdownText.module.css'

const MarkdownContent = lazyPart(() => import('./MarkdownContent'))

/** A text that our own people write in markdown, such as an announcement. HTML in it shows as text. */
export const MarkdownText = ({ md }: { md: string }) => (
  <div className={styles.root} data-md={md}>
    <MarkdownContent md={md} />
  </div>
)
