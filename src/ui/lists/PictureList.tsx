import type { ComponentProps } from 'react'
import styles from './PictureList.module.css'
import { PictureRow } from './PictureRow'

type Item = ComponentProps<typeof PictureRow> & { id: string }

/** Things by their pictures and names, one below the other. */
export const PictureList = ({ items }: { items: readonly Item[] }) => (
  <ul className={styles.list}>
    {items.map(({ id, ...item }) => (
      <li key={id}>
        <PictureRow {...item} />
      </li>
    ))}
  </ul>
)
