import { isEqual } from 'es-toolkit'
import { type PropsWithChildren, useMemo, useState } from 'react'
import { createMapFilter, type RulesByType } from './createMapFilter'
import { NO_MAP_FILTER_CHOICES } from './MapFilterChoices'
import { MapFilterContext, type MapFilters, type WebFilterMenus } from './MapFilterContext'

interface Props extends PropsWithChildren {
  /** Each channel keeps a selection of its own. */
  realityChannelId: string
  webRules?: RulesByType
  webMenus?: WebFilterMenus
}

const NONE: readonly string[] = []

/** Keeps the filters of the map until its page is closed. */
export function MapFilterProvider({ realityChannelId, webRules, webMenus, children }: Props) {
  const [typesByChannel, setTypesByChannel] = useState<Partial<Record<string, readonly string[]>>>({})
  const [mapFilterChoices, setChoices] = useState(NO_MAP_FILTER_CHOICES)
  const types = typesByChannel[realityChannelId] ?? NONE

  const selectedMapFilters = useMemo(
    () => types.flatMap((type) => createMapFilter(type, mapFilterChoices, webRules) ?? []),
    [types, mapFilterChoices, webRules],
  )

  const setters = useMemo(
    (): Pick<MapFilters, 'setSelectedMapFilterTypes' | 'setMapFilterChoices'> => ({
      setSelectedMapFilterTypes: (types) =>
        setTypesByChannel((all) =>
          isEqual(all[realityChannelId] ?? NONE, types) ? all : { ...all, [realityChannelId]: types },
        ),
      setMapFilterChoices: (type, choices) => setChoices((all) => ({ ...all, [type]: choices })),
    }),
    [realityChannelId],
  )

  const value = useMemo(
    () => ({ selectedMapFilters, mapFilterChoices, ...setters, webMenus }),
    [selectedMapFilters, mapFilterChoices, setters, webMenus],
  )

  return <MapFilterContext value={value}>{children}</MapFilterContext>
}
