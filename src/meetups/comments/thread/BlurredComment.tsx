import styles from './BlurredComment.module.css'

/** A small number that is always the same for an id. */
const getSeed = (id: string): number => Array.from(id).reduce((sum, letter) => sum + letter.charCodeAt(0), 0)

/** Grey bars instead of a comment that can't be read here. Their widths depend on the id, so they never change. */
export function BlurredComment({ id }: { id: string }) {
  const seed = getSeed(id)
  const getWidth = (line: number, least: number, most: number) =>
    least + ((seed * (line + 3) * 37) % (most - least))
  const lines = 1 + (seed % 2)
  return (
    <svg className={styles.picture} viewBox="0 0 734 146" aria-hidden>
      <circle cx="54" cy="56" r="36" className={styles.face} />
      <rect x="112" y="24" width={getWidth(0, 120, 240)} height="22" rx="11" className={styles.name} />
      {Array.from({ length: lines }, (_, line) => (
        <rect
          // biome-ignore lint/suspicious/noArrayIndexKey: lines have no other key
          key={line}
          x="112"
          y={64 + 34 * line}
          width={getWidth(line + 1, 200, line ? 380 : 590)}
          height="20"
          rx="10"
          className={styles.line}
        />
      ))}
    </svg>
  )
}
