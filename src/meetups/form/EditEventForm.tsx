import trash from 'ionicons/svg/trash-outline.svg?raw'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ButtonWithConfirmation } from '@/ui/actions/ButtonWithConfirmation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIPane } from '@/ui/pages/UIPane'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { type ContentViolation, getContentViolations } from './content-rules/contentViolations'
import styles from './EditEventForm.module.css'
import { EditEventFormFields } from './EditEventFormFields'
import type { HostBadgeToggles } from './HostedByToggle'
import { type MeetupFormData, toMeetupFormData } from './MeetupFormData'
import type { MeetupFormState } from './MeetupFormState'
import type { MeetupPhoto } from './photo/useMeetupPhoto'
import type { MaxBattleHours } from './times/checkTimes'
import { useMeetupForm } from './useMeetupForm'

interface Props {
  headerText: string
  saveBtnText: string
  /** What the meetup is like before the person changes it. */
  initialState: MeetupFormState
  /** The photo is its owner's, who uploads it. */
  photo: Pick<MeetupPhoto, 'eventAvatarUrl' | 'updateEventImage' | 'isPreparing'>
  /** Which community programmes it can be held under, and which of them the person can change. */
  hostBadgeToggles: HostBadgeToggles
  /** When there are battles at the place of the meetup. */
  maxBattleHours?: MaxBattleHours
  /** Saves the meetup. Rejects with the backend's error, which the form puts in words. */
  onSubmit: (meetup: MeetupFormData) => Promise<void>
  /** Called once the person is sure. */
  onDelete?: () => Promise<void>
  close: () => void
}

/** The page on which a meetup is composed. Whoever shows it saves and deletes. */
export function EditEventForm({
  headerText,
  saveBtnText,
  initialState,
  photo,
  hostBadgeToggles,
  maxBattleHours,
  onSubmit,
  onDelete,
  close,
}: Props) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const form = useMeetupForm(initialState, maxBattleHours)
  /** What the backend has found at the last attempt to save. */
  const [refused, setRefused] = useState<readonly ContentViolation[]>([])
  const [hasNewPhoto, setHasNewPhoto] = useState(false)
  const violations = refused.filter((violation) => !hasNewPhoto || violation !== 'isInappropriatePhoto')
  const content = useRef<HTMLDivElement>(null)
  const showGeneralError = () => showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))

  // The button that saves stands at the top; what was wrong may be far below, or at a field that does not show.
  const showHint = useEffectEvent(() => {
    const hint = content.current?.querySelector('[role="alert"]')
    if (hint) hint.scrollIntoView({ block: 'center' })
    else showGeneralError()
  })
  useEffect(() => {
    if (refused.length) showHint()
  }, [refused])

  const save = async () => {
    try {
      await onSubmit(toMeetupFormData(form.state))
    } catch (error) {
      const violations = getContentViolations(error)
      // Whoever has left the form sees no hint.
      if (!violations.length || !content.current) return showGeneralError()
      setRefused(violations)
      setHasNewPhoto(false)
    }
  }
  const updateEventImage = (dataUrl: string) => {
    setHasNewPhoto(true)
    return photo.updateEventImage(dataUrl)
  }

  return (
    <UIPane
      title={headerText}
      onClickBack={close}
      renderHeaderEnd={() => (
        <UIAsyncButton
          fill="clear"
          size="small"
          disabled={form.problems.isMeetupTooLong || form.problems.isMeetupTooShort}
          isBusy={photo.isPreparing}
          onClick={save}
        >
          <UIText weight="bold">{saveBtnText}</UIText>
        </UIAsyncButton>
      )}
    >
      <div ref={content} className={styles.content}>
        <EditEventFormFields
          form={form}
          photo={{ ...photo, updateEventImage }}
          hostBadgeToggles={hostBadgeToggles}
          violations={violations}
        />
        {onDelete && (
          <ButtonWithConfirmation
            fill="clear"
            color="danger"
            className={styles.delete}
            btnContentClassName={styles.deleteLabel}
            dataTestId={TestIds.MeetupDeleteBtnId}
            confirmationDialogProps={{
              title: t('DELETE_THIS_MEETUP_QUESTION'),
              confirmBtnText: t('DELETE').toUpperCase(),
              onConfirm: onDelete,
            }}
          >
            <UIIcon icon={trash} size={20} />
            <UIText weight="bold">{t('DELETE_MEETUP')}</UIText>
          </ButtonWithConfirmation>
        )}
      </div>
    </UIPane>
  )
}
