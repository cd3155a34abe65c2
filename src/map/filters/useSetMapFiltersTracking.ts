import { isEqual } from 'es-toolkit'
import { useEffect, useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import { TrackClientActionMutation } from '@/core/analytics/TrackClientActionMutation'
import { type MapFilter, useMapFilters } from './MapFilterContext'

type Selection = readonly MapFilter[]

const trackSetMapFilters = (environment: Environment, selection: Selection): Promise<unknown> =>
  TrackClientActionMutation.commit(environment, {
    actionType: 'SetMapFilters',
    jsonPayload: Object.assign(
      { selectedMapFilters: selection.map(({ mapFilterType }) => mapFilterType) },
      ...selection.map((filter) => filter.getAnalyticsPayload()),
    ),
  })

const getChoices = (selection: Selection) =>
  Object.fromEntries(selection.map(({ mapFilterType, choices }) => [mapFilterType, choices]))

/** Whether the same things have been chosen, in any order. */
const areMapFilterSelectionsEqual = (one: Selection, other: Selection): boolean =>
  isEqual(getChoices(one), getChoices(other))

/** Reports each new selection of filters to analytics. */
export function useSetMapFiltersTracking(): void {
  const environment = useRelayEnvironment()
  const { selectedMapFilters } = useMapFilters()
  const last = useRef(selectedMapFilters)

  useEffect(() => {
    if (areMapFilterSelectionsEqual(last.current, selectedMapFilters)) return
    last.current = selectedMapFilters
    // Analytics can fail without consequences.
    trackSetMapFilters(environment, selectedMapFilters).catch(() => {})
  }, [environment, selectedMapFilters])
}
