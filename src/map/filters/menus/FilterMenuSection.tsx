import type { ReactNode } from 'react'
import { UIText } from '@/ui/text/UIText'
import styles from './FilterMenuSection.module.css'

interface Props {
  sectionTitle: string
  children: ReactNode
}

/** Choices of one kind. Small ones are side by side. */
export const FilterMenuSection = ({ sectionTitle, children }: Props) => (
  <fieldset className={styles.section}>
    <legend className={styles.title}>
      <UIText variant="h5" weight="bold" textTransform="uppercase">
        {sectionTitle}
      </UIText>
    </legend>
    {children}
  </fieldset>
)
