import { lazyPart } from '@/core/loading/lazyPart'
import styles from './MarkdownText.module.css'

const MarkdownContent = lazyPart(() => import('./MarkdownContent'))

/** A text in markdown by our own people, such as an announcement. HTML in it is shown as text. */
export const MarkdownText = ({ md }: { md: string }) => (
  <div className={styles.root} data-md={md}>
    <MarkdownContent md={md} />
  </div>
)
