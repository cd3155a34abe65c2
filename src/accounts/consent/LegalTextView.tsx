import type { ReactNode } from 'react'
import { withHelpCenterLanguage } from '@/core/i18n/outsideLinks'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import styles from './LegalTextView.module.css'

interface Props {
  title: string
  /** The title announces a new version of a text that the person knows. */
  isNews?: boolean
  url: string
  linkText: string
  /** The buttons. */
  children: ReactNode
}

/** Links to a legal text and asks for an answer. */
export const LegalTextView = ({ title, isNews, url, linkText, children }: Props) => (
  <>
    {isNews ? (
      <DialogTitle>{title}</DialogTitle>
    ) : (
      <DialogTitle variant="h2" weight="extraBold">
        {title}
      </DialogTitle>
    )}
    <UILink href={withHelpCenterLanguage(url)} className={styles.link}>
      <UIText weight="bold">{linkText}</UIText>
    </UILink>
    {children}
  </>
)
