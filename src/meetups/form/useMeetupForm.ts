import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useToast } from '@/ui/toasts/ToastContext'
import type { MeetupFormState } from './MeetupFormState'
import type { MaxBattleHours } from './times/checkTimes'
import { chooseEnd, chooseStart, type WheelKind } from './times/chooseTimes'
import { getTimeProblems } from './times/getTimeProblems'
import { coerceDateToMinutesInterval } from './times/roundTimes'

export type MeetupForm = ReturnType<typeof useMeetupForm>

/**
 * What the person makes of a meetup. Only what they change is kept here: all else follows its owner, also when newer
 * data come.
 */
export function useMeetupForm(initialState: MeetupFormState, maxBattleHours: MaxBattleHours | undefined) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const { hasFeatureFlag } = useFeatureFlags()
  const [changes, setChanges] = useState<Partial<MeetupFormState>>({})
  const { date, endDate } = initialState
  const state: MeetupFormState = {
    ...initialState,
    date: date && coerceDateToMinutesInterval(date),
    endDate: endDate && coerceDateToMinutesInterval(endDate),
    ...changes,
  }
  const update = (change: Partial<MeetupFormState>) => setChanges((changes) => ({ ...changes, ...change }))
  const isAnyTimeFine = hasFeatureFlag(FeatureFlag.SKIP_QUILLMAR_LIVE_EVENT_VALIDATION)

  return {
    state,
    update,
    problems: getTimeProblems(
      isAnyTimeFine ? { ...state, quillmarLiveEvent: null } : state,
      changes,
      maxBattleHours,
    ),
    updateDate(picked: string, kind: WheelKind) {
      if (!picked) return
      const { date, isRefused } = chooseStart(state.date, picked, kind)
      if (isRefused) showErrorToast(t('INVALID_START_TIME'))
      update({ date })
    },
    updateEndDate(picked: string, kind: WheelKind) {
      if (picked) update({ endDate: chooseEnd(state.date, state.endDate, picked, kind) })
    },
  }
}
