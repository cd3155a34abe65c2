import { useState } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { dateTime } from '@/core/i18n/dateTime'
import { useTranslation } from '@/core/i18n/useTranslation'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { getBackendNow } from '@/core/time/getBackendNow'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIDatePicker } from '@/ui/inputs/UIDatePicker'
import { focusOnMount } from '@/ui/layers/focusOnMount'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { useToast } from '@/ui/toasts/ToastContext'
import entryDialog from '../entryDialog.module.css'
import { LoginFooterLinks } from '../sign-in/LoginFooterLinks'
import styles from './AgeEligibilityDialog.module.css'
import { checkIsMinorWithAgeGate } from './checkIsMinorWithAgeGate'
import { isMinor } from './isMinor'

interface Props {
  isOpen: boolean
  close: () => void
}

/** Asks for the birthday. A person who is too young stays locked out on this device. */
export function AgeEligibilityDialog({ isOpen, close }: Props) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { showErrorToast } = useToast()
  const [isDenied, setIsDenied] = useState(() => Boolean(OnboardingStore.get('isMinor')))
  /** The wheel's value: a date in the local calendar, without a time zone. */
  const [birthday, setBirthday] = useState('')
  const [latest] = useState(() => dateTime(getBackendNow()).format())
  // The wheel starts at today's date, and offers later months only after it has been turned to last year. Anybody who
  // names the day of their next or last birthday instead of the year of birth would be locked out as a minor for good.
  const isChosen = birthday !== '' && dateTime(birthday).add(1, 'year').isBefore(latest, 'year')

  const submit = async () => {
    try {
      const date = dateTime(birthday).toDate()
      const initialLaunchBirthday = date.toISOString()
      const isTooYoung = hasFeatureFlag(FeatureFlag.SYNC_AGE_GATE)
        ? await checkIsMinorWithAgeGate(date)
        : isMinor(date)
      OnboardingStore.set('initialLaunchBirthday', initialLaunchBirthday)
      if (!isTooYoung) return close()
      OnboardingStore.set('isMinor', true)
      setIsDenied(true)
    } catch (error) {
      // Not sent to error reporting, since it is about the person's age.
      console.error(error)
      showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
    }
  }

  return (
    <UIDialog isOpen={isOpen} contentClassName={entryDialog.content}>
      {isDenied ? (
        <div ref={focusOnMount} tabIndex={-1} className={styles.denied}>
          <DialogTitle variant="h2" weight="extraBold">
            {t('YOU_ARE_INELIGIBLE_TO_USE_QUILLMAR')}
          </DialogTitle>
          <UISpacer h={36} />
          <UIButton expand="block" onClick={close}>
            {t('BACK_TO_SIGN_UP')}
          </UIButton>
        </div>
      ) : (
        <>
          <DialogTitle variant="h2" weight="extraBold">
            {t('WHEN_IS_YOUR_BIRTHDAY')}
          </DialogTitle>
          <UISpacer h={36} />
          <UIDatePicker
            label={t('BIRTHDAY')}
            placeholder=""
            format="numericDate"
            isoDate={birthday}
            updateDate={setBirthday}
            max={latest}
            preferWheel
            className={styles.picker}
            selectedDateClassName={styles.date}
            dataTestId={TestIds.AgeEligibilityDateTimePickerId}
          />
          <UISpacer h={16} />
          <UIAsyncButton expand="block" disabled={!isChosen} onClick={submit}>
            {t('SUBMIT')}
          </UIAsyncButton>
          <UISpacer h={48} />
          <LoginFooterLinks />
        </>
      )}
    </UIDialog>
  )
}
