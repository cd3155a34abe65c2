import type { ReactElement } from 'react'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import styles from './PictureList.module.css'

/** Things by their pictures and names, one below the other: a `PictureRow` for each, with a key. */
export const PictureList = ({ children }: { children: readonly ReactElement[] }) => (
  <ul className={styles.list}>
    {children.map((row) => (
      <UIErrorBoundarySilent key={row.key}>
        <li>{row}</li>
      </UIErrorBoundarySilent>
    ))}
  </ul>
)
