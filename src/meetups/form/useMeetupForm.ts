import { isEqual } from 'es-toolkit'
import { useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { addFormChange } from '@/core/state/addFormChange'
import { findLocationName } from '@/map/location-picker/findLocationName'
import type { PickedLocation } from '@/map/location-picker/PickedLocation'
import { useToast } from '@/ui/toasts/ToastContext'
import type { MeetupFormState } from './MeetupFormState'
import { meetupDraft } from './meetupDraft'
import type { MaxBattleHours } from './times/checkTimes'
import { chooseEnd, chooseStart, type PickerKind } from './times/chooseTimes'
import { getTimeProblems } from './times/getTimeProblems'

export type MeetupForm = ReturnType<typeof useMeetupForm>

/**
 * The state of the meetup form. It only stores what the person has changed. All other fields follow `initialState`,
 * even when newer data has loaded. With a `draftKey`, it begins with the texts that are kept there.
 */
export function useMeetupForm(
  initialState: MeetupFormState,
  maxBattleHours: MaxBattleHours | undefined,
  draftKey: string | undefined,
) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { hasFeatureFlag } = useFeatureFlags()
  const environment = useRelayEnvironment()
  const [changes, setChanges] = useState<Partial<MeetupFormState>>(() =>
    draftKey ? meetupDraft.read(draftKey) : {},
  )
  const state = { ...initialState, ...changes }
  const update = (change: Partial<MeetupFormState>) => {
    setChanges((changes) => addFormChange(changes, change, initialState))
    if (draftKey) meetupDraft.keep(draftKey, change)
  }

  const updateLocation = async (location: PickedLocation) => {
    update({ location })
    const named = await findLocationName(environment, location)
    // In the meantime, the person may have chosen another place.
    setChanges((changes) =>
      named && changes.location === location ? { ...changes, location: named } : changes,
    )
  }
  const isAnyTimeFine = hasFeatureFlag(FeatureFlag.SKIP_QUILLMAR_LIVE_EVENT_VALIDATION)

  return {
    state,
    /** Also false if the person has undone all changes. */
    isChanged: !isEqual(state, initialState),
    update,
    /** Sets the place. If it was only tapped on the map, its name follows once that has loaded. */
    updateLocation,
    problems: getTimeProblems(
      isAnyTimeFine ? { ...state, quillmarLiveEvent: null } : state,
      changes,
      maxBattleHours,
    ),
    updateDate(picked: string, kind: PickerKind) {
      if (!picked) return
      const { date, isRefused } = chooseStart(state.date, picked, kind)
      if (isRefused) showErrorToast(t('INVALID_START_TIME'))
      update({ date })
    },
    updateEndDate(picked: string, kind: PickerKind) {
      if (picked) update({ endDate: chooseEnd(state.date, state.endDate, picked, kind) })
    },
  }
}
