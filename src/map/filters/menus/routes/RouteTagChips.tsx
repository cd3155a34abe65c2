import { xorBy } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { RouteFilterMenu_Query } from '@/__generated__/RouteFilterMenu_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import type { MapFilterChoices } from '../../MapFilterChoices'
import { FilterToggleChip } from '../FilterToggleChip'
import styles from './RouteTagChips.module.css'

type Tags = MapFilterChoices['ROUTES']['tags']

/** The usual tags. Their hidden texts give the placeholders a realistic width. */
const PLACEHOLDERS = [
  'Art',
  'Nature',
  'Great Views',
  'Hilly',
  'Flat',
  'Lots of People',
  'Not Many People',
  'Wheelchair Accessible',
  'Relaxed',
  'Intense',
  'Historic',
  'Seasonal',
  'Parks Nearby',
  'Raid-Friendly',
  'Plenty of Waystones',
  'Good for a Rainy Day',
  'Good for a Sunny Day',
  'Stroller Accessible',
  'Pet-Friendly',
  'Near Public Transport',
]

const Placeholders = () =>
  PLACEHOLDERS.map((name) => (
    <span key={name} aria-hidden className={styles.placeholder}>
      <UIText variant="bodyMd" weight="bold">
        {name}
      </UIText>
    </span>
  ))

interface Props {
  chosen: Tags
  onChange: (chosen: Tags) => void
}

/** The tags of routes, of which any number can be selected. */
export function RouteTagChips({ chosen, onChange }: Props) {
  const { t } = useTranslation()
  return (
    <QueryView<RouteFilterMenu_Query>
      query={graphql`
        query RouteFilterMenu_Query {
          mrlRouteTagList {
            key
            translation
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
      loading={<Placeholders />}
      failure={() => (
        <UIText variant="bodyMd" color="medium">
          {t('SORRY_SOMETHING_WENT_WRONG')}
        </UIText>
      )}
    >
      {({ mrlRouteTagList }) =>
        mrlRouteTagList.map((tag) => (
          <FilterToggleChip
            key={tag.key}
            toggled={chosen.some(({ key }) => key === tag.key)}
            onClick={() => onChange(xorBy(chosen, [tag], ({ key }) => key))}
          >
            {tag.translation}
          </FilterToggleChip>
        ))
      }
    </QueryView>
  )
}
