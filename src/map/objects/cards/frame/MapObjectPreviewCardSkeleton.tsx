import { useRelayEnvironment } from 'react-relay'
import { MapObjectType } from '../../../record/MapObjectType'
import { CardSurface } from '../parts/CardSurface'
import styles from './MapObjectPreviewCardSkeleton.module.css'

const Bar = ({ width }: { width: number }) => <span className={styles.bar} style={{ width }} />
const Disc = ({ size }: { size: number }) => <span className={styles.disc} style={{ width: size }} />

/** A picture, a name, some lines, and buttons beneath. */
const Place = () => (
  <>
    <div className={styles.row}>
      <Disc size={62} />
      <div className={styles.lines}>
        <Bar width={190} />
        <Bar width={140} />
        <Bar width={60} />
      </div>
    </div>
    <div className={styles.buttons}>
      <span className={styles.wide} />
      <span />
      <Disc size={40} />
      <Disc size={40} />
    </div>
  </>
)

const Club = () => (
  <>
    <div className={styles.row}>
      <div className={styles.lines}>
        <Bar width={200} />
        <Bar width={150} />
      </div>
      <Disc size={40} />
    </div>
    <div className={styles.people}>
      <Disc size={24} />
      <Disc size={24} />
      <Disc size={24} />
    </div>
  </>
)

const Meetup = () => (
  <div className={styles.lines}>
    <Bar width={200} />
    <Bar width={240} />
    <Bar width={120} />
    <Bar width={90} />
    <Bar width={120} />
  </div>
)

const Post = () => (
  <div className={styles.row}>
    <div className={styles.lines}>
      <div className={styles.author}>
        <Disc size={32} />
        <Bar width={90} />
        <span className={styles.dot}>•</span>
        <Bar width={20} />
      </div>
      <Bar width={180} />
    </div>
    <div className={styles.side}>
      <span className={styles.photo} />
      <Disc size={14} />
    </div>
  </div>
)

const Other = () => (
  <div className={styles.lines}>
    <Bar width={200} />
    <Bar width={140} />
  </div>
)

const SHAPES: Record<string, () => React.ReactNode> = {
  [MapObjectType.MRL_GYM]: Place,
  [MapObjectType.MRL_POWERSPOT]: Place,
  [MapObjectType.MRL_ROUTE]: Place,
  [MapObjectType.MRL_NIMBRA_SOCIAL]: Place,
  [MapObjectType.GENERIC]: Place,
  [MapObjectType.GRH_GATHERING_POINT]: Place,
  [MapObjectType.CLUB]: Club,
  [MapObjectType.EVENT]: Meetup,
  [MapObjectType.POST]: Post,
}

/**
 * A placeholder in the shape of the object's card. The kind of an object that was on the map is in the record store.
 */
export function MapObjectPreviewCardSkeleton({ mapObjectId }: { mapObjectId: string }) {
  const kind = useRelayEnvironment().getStore().getSource().get(mapObjectId)?.mapObjectType
  const Shape = SHAPES[String(kind)] ?? Other
  return (
    <CardSurface>
      <div aria-busy>
        <Shape />
      </div>
    </CardSurface>
  )
}
