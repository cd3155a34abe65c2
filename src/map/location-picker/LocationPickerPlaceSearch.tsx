import search from 'ionicons/svg/search.svg?raw'
import { type Ref, useEffect, useEffectEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { logFailure } from '@/core/graphql/logFailure'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentLocation, useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { PlacePinIcon } from '@/ui/icons/PlacePinIcon'
import { UISearchInput } from '@/ui/inputs/UISearchInput'
import { PictureList } from '@/ui/lists/PictureList'
import { PictureNote } from '@/ui/pages/PictureNote'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { useToast } from '@/ui/toasts/ToastContext'
import { fetchPlace } from './fetchPlace'
import styles from './LocationPickerPlaceSearch.module.css'
import type { PickedLocation } from './PickedLocation'
import { type FoundPlace, searchPlaces } from './searchPlaces'

const DEBOUNCE_MS = 1000

interface Props {
  onLocationSelected: (location: PickedLocation) => void
  inputRef: Ref<HTMLIonInputElement>
}

/** Finds places by their names. */
export function LocationPickerPlaceSearch({ onLocationSelected, inputRef }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { getCurrentPosition } = useCurrentLocation()
  const position = useCurrentPosition()
  const [found, setFound] = useState<{ text: string; places: readonly FoundPlace[] | null }>({
    text: '',
    places: [],
  })
  // The search looks around the device, and its first words don't have to wait for it.
  useEffect(() => void getCurrentPosition(), [getCurrentPosition])

  /** Null when it has failed. */
  const find = async (text: string) => {
    try {
      return await searchPlaces(environment, text, position?.coords)
    } catch (failure) {
      logFailure('getPlacesByName_Query', failure as Error)
      return null
    }
  }

  const [chosen, setChosen] = useState<FoundPlace>()
  const select = useEffectEvent(onLocationSelected)
  const tellFailure = useEffectEvent(() => {
    setChosen(undefined)
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  })
  // Only the last choice counts, and none once the search is closed.
  useEffect(() => {
    if (!chosen) return
    let isOutdated = false
    fetchPlace(environment, chosen).then(
      (location) => isOutdated || select(location),
      (failure: Error) => {
        logFailure('getPlaceById_Query', failure)
        if (!isOutdated) tellFailure()
      },
    )
    return () => {
      isOutdated = true
    }
  }, [environment, chosen])

  const { text, places } = found
  const getNote = () => {
    if (!places) return t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')
    return text ? t('NO_LOCATIONS_FOUND_FOR_SEARCHSTR', { searchStr: text }) : t('SEARCH_FOR_A_LOCATION')
  }
  return (
    <div className={styles.search}>
      <UISearchInput
        placeholder={t('FIND_A_SPOT')}
        debounceDelay={DEBOUNCE_MS}
        dataTestIdInput={TestIds.LocationAddressInputId}
        inputRef={inputRef}
        fetchData={find}
        onDataFetched={(places, text) => {
          setFound({ text: text.trim(), places })
          setChosen(undefined)
        }}
      />
      <div className={styles.results} data-test-id={TestIds.LocationSearchResultsId}>
        <div role="status">
          {!places?.length && (
            <div data-test-id={TestIds.LocationPickerEmptyStateId}>
              <PictureNote
                picture={text ? <PlacePinIcon width={33} height={40} /> : <UIIcon icon={search} size={40} />}
              >
                {getNote()}
              </PictureNote>
            </div>
          )}
        </div>
        {Boolean(places?.length) && (
          <PictureList
            items={places!.map((place) => ({
              id: place.placeId,
              picture: <PlacePinIcon />,
              name: place.name,
              details: place.description,
              dataTestId: TestIds.LocationPickerResultId,
              end: place === chosen && <UISpinner size={18} />,
              onClick: () => setChosen(place),
            }))}
          />
        )}
      </div>
    </div>
  )
}
