import searchIcon from 'ionicons/svg/search.svg?raw'
import { type Ref, useEffect, useEffectEvent, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { logFailure } from '@/core/graphql/logFailure'
import { useSearch } from '@/core/graphql/useSearch'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { PlacePinIcon } from '@/ui/icons/PlacePinIcon'
import { UISearchInput } from '@/ui/inputs/UISearchInput'
import { PictureList } from '@/ui/lists/PictureList'
import { PictureRow } from '@/ui/lists/PictureRow'
import { PictureNote } from '@/ui/pages/PictureNote'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { useToast } from '@/ui/toasts/ToastContext'
import { fetchPlace } from './fetchPlace'
import styles from './LocationPickerPlaceSearch.module.css'
import type { PickedLocation } from './PickedLocation'
import { type FoundPlace, searchPlaces } from './searchPlaces'

interface Props {
  onLocationSelected: (location: PickedLocation) => void
  inputRef: Ref<HTMLIonInputElement>
}

export function LocationPickerPlaceSearch({ onLocationSelected, inputRef }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast } = useToast()
  const { getCurrentPosition, getKnownPosition } = useCurrentLocation()
  // Asks for the device's position early. The search looks around it, but doesn't wait for it.
  useEffect(() => void getCurrentPosition(), [getCurrentPosition])

  const search = useSearch({
    find: (text, signal) => searchPlaces(environment, text, getKnownPosition()?.coords, signal),
    report: (failure) => logFailure('getPlacesByName_Query', failure as Error),
    pauseMs: 1000,
  })
  const { searchedText, found, hasFailed } = search

  const [choice, setChosen] = useState<FoundPlace>()
  const chosen = found.find((place) => place === choice)
  const select = useEffectEvent(onLocationSelected)
  const reportFailure = useEffectEvent(() => {
    setChosen(undefined)
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  })
  // Ignores the response if another place was chosen, if there are new results or if the search was closed.
  useEffect(() => {
    if (!chosen) return
    let isOutdated = false
    fetchPlace(environment, chosen).then(
      (location) => isOutdated || select(location),
      (failure: Error) => {
        logFailure('getPlaceById_Query', failure)
        if (!isOutdated) reportFailure()
      },
    )
    return () => {
      isOutdated = true
    }
  }, [environment, chosen])

  const getNote = () => {
    if (hasFailed) return t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')
    return searchedText
      ? t('NO_LOCATIONS_FOUND_FOR_SEARCHSTR', { searchStr: searchedText })
      : t('SEARCH_FOR_A_LOCATION')
  }
  return (
    <div className={styles.search}>
      <UISearchInput
        search={search}
        placeholder={t('FIND_A_SPOT')}
        dataTestId={TestIds.LocationAddressInputId}
        inputRef={inputRef}
      />
      <div className={styles.results} data-test-id={TestIds.LocationSearchResultsId}>
        <div role="status">
          {found.length === 0 && (
            <div data-test-id={TestIds.LocationPickerEmptyStateId}>
              <PictureNote
                picture={
                  searchedText ? (
                    <PlacePinIcon width={33} height={40} />
                  ) : (
                    <UIIcon icon={searchIcon} size={40} />
                  )
                }
              >
                {getNote()}
              </PictureNote>
            </div>
          )}
        </div>
        {found.length > 0 && (
          <PictureList>
            {found.map((place) => (
              <PictureRow
                key={place.placeId}
                picture={<PlacePinIcon />}
                name={place.name}
                details={place.description}
                dataTestId={TestIds.LocationPickerResultId}
                end={place === chosen && <UISpinner size={18} />}
                onClick={() => setChosen(place)}
              />
            ))}
          </PictureList>
        )}
      </div>
    </div>
  )
}
