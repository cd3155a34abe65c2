import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { Samples } from '@/ui/gallery/Samples'
import { getImageUrlForPath } from '@/ui/images/sizedImageUrl'
import { UIBreakpointProvider } from '@/ui/viewport/UIBreakpointProvider'
import type { FilterableMapObject } from './FilterableMapObject'
import styles from './Filters.gallery.module.css'
import { MapFilterPillBar } from './MapFilterPillBar'
import { MapFilterProvider } from './MapFilterProvider'
import { MapFilterType } from './MapFilterType'
import { FilterMenuButton } from './menus/FilterMenuButton'
import { WebMapFilterProvider } from './web/WebMapFilterProvider'

const WITH_MENU = ['RAIDS', 'MAX', 'THV', 'ORM', 'ROUTES']

/** A raid and a big battle for each creature. */
const MAP_OBJECTS = ['Cindermaw', 'Thornox', 'Fennoc', 'Pebblit', 'Glimmoth'].flatMap(
  (bossName, index): FilterableMapObject[] => {
    const boss = { bossName, bossImageUrl: getImageUrlForPath(`creatures/${bossName}`) }
    const level = index % 2 ? 'DOUGH_BATTLE_LEVEL_1' : `BATTLE_LEVEL_${index + 1}`
    const nothing = { mrlGym: null, mrlPowerspot: null, mrlRoute: null }
    return [
      { ...nothing, mapObjectType: 'MRL_GYM', mrlGym: { beacons: [], raid: { ...boss, rating: index + 1 } } },
      {
        ...nothing,
        mapObjectType: 'MRL_POWERSPOT',
        mrlPowerspot: {
          maxBattle: { ...boss, rating: `PLINTH_${level}` },
          overrideMaxBattle: null,
          overrideBattleStartMinutes: null,
          overrideBattleEndMinutes: null,
        },
      },
    ]
  },
)

interface Props {
  name: string
  types: readonly string[]
  Provider?: typeof MapFilterProvider
}

const Sample = ({ name, types, Provider = MapFilterProvider }: Props) => (
  <Samples name={name}>
    <div className={styles.map}>
      <Provider realityChannelId={name}>
        <MapFilterPillBar mapFilterTypes={types} />
        <div className={styles.menu}>
          <FilterMenuButton mapObjects={MAP_OBJECTS} />
        </div>
      </Provider>
    </div>
  </Samples>
)

export default () => (
  <GraphQLEnvironmentProvider>
    <UIBreakpointProvider>
      <Sample name="Of a channel" types={[...WITH_MENU, 'FLARES', 'EVENTS', 'GROUPS']} />
      <Sample
        name="On the discovery site, whose menus have two looks: for phones and for wider windows"
        types={[...WITH_MENU, 'EVENT_RAIDS']}
        Provider={WebMapFilterProvider}
      />
      <Sample name="All there are" types={Object.values(MapFilterType)} />
    </UIBreakpointProvider>
  </GraphQLEnvironmentProvider>
)
