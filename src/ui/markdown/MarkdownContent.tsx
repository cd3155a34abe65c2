import Markdown, { type Components } from 'react-markdown'
import { UILink } from '../links/UILink'
import { UIText } from '../text/UIText'
import { MARKDOWN_EXTENSIONS } from './MARKDOWN_EXTENSIONS'
import styles from './MarkdownText.module.css'

const COMPONENTS: Components = {
  a: ({ href = '', children }) => (
    <UILink href={href} externalLinkShowsConfirmation>
      <UIText color="primary" className={styles.link}>
        {children}
      </UIText>
    </UILink>
  ),
  // biome-ignore lint/a11y/noNoninteractiveTabindex: lets the keyboard scroll a wide table
  table: ({ children }) => <table tabIndex={0}>{children}</table>,
}

const MarkdownContent = ({ md }: { md: string }) => (
  <Markdown remarkPlugins={MARKDOWN_EXTENSIONS} components={COMPONENTS}>
    {md}
  </Markdown>
)

export default MarkdownContent
