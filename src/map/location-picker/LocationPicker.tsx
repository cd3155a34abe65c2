import create from 'ionicons/svg/create.svg?raw'
import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import search from 'ionicons/svg/search.svg?raw'
import { useMemo, useRef, useState } from 'react'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { formatCoordinates } from '@/core/geo/locationText'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { GameCode } from '@/core/tables/GameCode'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { ActionSheet } from '@/ui/menus/ActionSheet'
import { ActionSheetItem } from '@/ui/menus/ActionSheetItem'
import { UINav } from '@/ui/slides/UINav'
import { UINavOutlet } from '@/ui/slides/UINavOutlet'
import { UINavPane } from '@/ui/slides/UINavPane'
import { UINavSlide } from '@/ui/slides/UINavSlide'
import { UINavSlides } from '@/ui/slides/UINavSlides'
import { TestIds } from '@/ui/test-ids'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './LocationPicker.module.css'
import { LocationPickerPlaceSearch } from './LocationPickerPlaceSearch'
import type { PickedLocation } from './PickedLocation'
import { PickerMap } from './PickerMap'
import { RenameDialog } from './RenameDialog'
import { useTappedPlaceName } from './useTappedPlaceName'

const SEARCH_SLIDE = 'location-select'

interface Props {
  title: string
  /** What the place is for. */
  description?: string
  /** The game whose places are shown on the map, to help people find the right spot. */
  game?: GameCode | string
  /** Where the map opens. By default at the device's position. */
  initialLocation?: PickedLocation
  onClickBack: () => void
  onClickSaveLocation: (location: PickedLocation) => void
  /** The priority of the back button for everything in the picker. */
  hardwareBackPriority: number
}

/** A map on which a person chooses a place: by a tap, by searching for its name, or at the device's position. */
export default function LocationPicker({
  title,
  description,
  game,
  initialLocation,
  onClickBack,
  onClickSaveLocation,
  hardwareBackPriority,
}: Props) {
  const { t } = useTranslation()
  const [tapped, setTapped] = useState<LatLng>()
  const [found, setFound] = useState(initialLocation)
  const [customLabel, setCustomLabel] = useState('')
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [isEditingLabel, setIsEditingLabel] = useState(false)
  const searchField = useRef<HTMLIonInputElement>(null)
  const tappedName = useTappedPlaceName(tapped)

  const isNaming = tapped !== undefined && tappedName === undefined && !customLabel
  // A new object for each choice, even of the same place, so that the map moves back to it.
  const pin = useMemo(() => tapped ?? toLatLng(found), [tapped, found])
  const coordinates = pin && formatCoordinates(pin)
  const knownName = tapped ? tappedName : found?.name || found?.formattedAddress
  const name = customLabel || knownName
  const save = () => {
    const location = tapped ? { formattedAddress: '', latitude: tapped.lat, longitude: tapped.lng } : found
    if (location) onClickSaveLocation({ ...location, name: name || coordinates || '' })
  }
  const hasLocation = Boolean(tapped ?? found)

  return (
    <UINav enableHardwareBack enableSwipebackOnSlides hardwareBackPriority={hardwareBackPriority}>
      <UINavSlides>
        <UINavSlide slideId={SEARCH_SLIDE} onOpen={() => void searchField.current?.setFocus()}>
          {({ hideLastSlide }) => (
            <UINavPane title={t('ENTER_A_LOCATION')} onClickBack={hideLastSlide} scrollable={false}>
              <LocationPickerPlaceSearch
                inputRef={searchField}
                onLocationSelected={(location) => {
                  setFound(location)
                  setTapped(undefined)
                  setCustomLabel('')
                  hideLastSlide()
                }}
              />
            </UINavPane>
          )}
        </UINavSlide>
      </UINavSlides>
      <UINavOutlet>
        {({ showSlide }) => (
          <UINavPane
            title={title}
            onClickBack={onClickBack}
            scrollable={false}
            contentClassName={styles.content}
            renderHeaderEnd={() => (
              <UIIconButton
                icon={ellipsis}
                size={20}
                color="dark"
                aria-label={t('MORE_OPTIONS')}
                className={styles.options}
                dataTestId={TestIds.LocationPickerEllipsesId}
                onClick={() => setIsMenuOpen(true)}
              />
            )}
          >
            <div className={styles.map}>
              <PickerMap pin={pin} game={game} onPick={setTapped} onSearch={() => showSlide(SEARCH_SLIDE)} />
            </div>
            <div className={styles.sheet}>
              {description && (
                <UIText variant="h4" weight="medium" color="medium">
                  {description}
                </UIText>
              )}
              <div role="status" className={styles.place}>
                {isNaming && <UISpinner size={18} />}
                {!hasLocation && (
                  <UIText variant="h4" weight="bold" color="dark">
                    {t('NO_LOCATION_SELECTED')}
                  </UIText>
                )}
                {name && (
                  <UIText
                    variant="h4"
                    weight="bold"
                    color="dark"
                    className={customLabel ? styles.custom : undefined}
                  >
                    {name}
                  </UIText>
                )}
                {coordinates && (
                  <UIText variant="subtitle2" weight="medium" color="medium">
                    {coordinates}
                  </UIText>
                )}
              </div>
              <UIButton
                expand="block"
                disabled={!hasLocation}
                dataTestId={TestIds.HomeBaseSaveBtnId}
                onClick={save}
              >
                {t('SAVE')}
              </UIButton>
            </div>
            <ActionSheet
              title={t('MORE_OPTIONS')}
              isOpen={isMenuOpen}
              close={() => setIsMenuOpen(false)}
              hardwareBackPriority={hardwareBackPriority}
            >
              <ActionSheetItem
                icon={search}
                dataTestId={TestIds.SearchForLocationId}
                onClick={() => {
                  setIsMenuOpen(false)
                  showSlide(SEARCH_SLIDE)
                }}
              >
                {t('SEARCH_FOR_LOCATION')}
              </ActionSheetItem>
              <ActionSheetItem
                icon={create}
                disabled={!name}
                dataTestId={TestIds.RenameLocationId}
                onClick={() => {
                  if (!name) return
                  setIsMenuOpen(false)
                  setIsEditingLabel(true)
                }}
              >
                {t('RENAME_LOCATION')}
              </ActionSheetItem>
            </ActionSheet>
            <RenameDialog
              isOpen={isEditingLabel}
              close={() => setIsEditingLabel(false)}
              hardwareBackPriority={hardwareBackPriority}
              name={knownName ?? ''}
              onRename={setCustomLabel}
            />
          </UINavPane>
        )}
      </UINavOutlet>
    </UINav>
  )
}
