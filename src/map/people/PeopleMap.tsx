import { type ComponentProps, useState } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { MapCustomControl } from '../engine/controls/MapCustomControl'
import { MapZoomLocateControl } from '../engine/controls/MapZoomLocateControl'
import { MapContainer } from '../engine/MapContainer'
import styles from './PeopleMap.module.css'
import type { PersonOnMap } from './PersonOnMap'
import { UserAvatarMapMarker } from './UserAvatarMapMarker'

interface Props
  extends Pick<
    ComponentProps<typeof MapContainer>,
    'autoCenteringEnabled' | 'showCurrentDeviceLocation' | 'onIdle'
  > {
  /** Where the map opens. Later changes don't move it. */
  center?: LatLng
  zoom: number
  people: readonly PersonOnMap[]
  /** A tap on a person highlights their marker. */
  isSelectable?: boolean
}

/** A map of people who let others see where they are. */
export default function PeopleMap({
  center = MAP_DEFAULT_CENTER,
  zoom,
  people,
  isSelectable = false,
  ...map
}: Props) {
  const [selectedId, setSelectedId] = useState<string>()
  return (
    <MapContainer {...map} options={{ center, zoom }} onClick={() => setSelectedId(undefined)}>
      <MapCustomControl anchorTo="top-right" className={styles.locate}>
        <MapZoomLocateControl showZoomControls={false} />
      </MapCustomControl>
      {people.map(({ id, ...person }) => (
        <UserAvatarMapMarker
          key={id}
          {...person}
          isSelected={id === selectedId}
          onClick={isSelectable ? () => setSelectedId(id) : undefined}
        />
      ))}
    </MapContainer>
  )
}
