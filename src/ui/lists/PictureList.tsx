import type { ReactElement } from 'react'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'
import styles from './PictureList.module.css'

/** A list of things with their pictures and names. Pass a `PictureRow` with a key for each. */
export const PictureList = ({ children }: { children: readonly ReactElement[] }) => (
  <ul className={styles.list}>
    {children.map((row) => (
      <UIErrorBoundarySilent key={row.key}>
        <li>{row}</li>
      </UIErrorBoundarySilent>
    ))}
  </ul>
)
