import { Samples } from '@/ui/gallery/Samples'
import styles from './Filters.gallery.module.css'
import { MapFilterPillBar } from './MapFilterPillBar'
import { MapFilterProvider } from './MapFilterProvider'
import { MapFilterType } from './MapFilterType'

const Sample = ({ name, types }: { name: string; types: readonly string[] }) => (
  <Samples name={name}>
    <div className={styles.map}>
      <MapFilterProvider realityChannelId={name}>
        <MapFilterPillBar mapFilterTypes={types} />
      </MapFilterProvider>
    </div>
  </Samples>
)

export default () => (
  <>
    <Sample name="Of a channel" types={['RAIDS', 'MAX', 'FLARES', 'ROUTES', 'EVENTS', 'GROUPS']} />
    <Sample name="All there are" types={Object.values(MapFilterType)} />
  </>
)
