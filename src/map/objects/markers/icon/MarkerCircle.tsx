import styles from './MapMarkerIcon.module.css'

interface Props {
  /** In px. */
  size: number
  color: string
}

/** A disc with a white rim. It isn't an SVG, since those slow down a map with a thousand markers while it moves. */
export const MarkerCircle = ({ size, color }: Props) => (
  <span
    className={styles.disc}
    style={{ width: size, height: size, borderWidth: size / 27, background: color }}
  />
)
