import { defineCustomElement } from '@ionic/core/components/ion-datetime.js'
import { type JSX, useRef } from 'react'
import { dateTime } from '@/core/i18n/dateTime'
import { useTranslation } from '@/core/i18n/useTranslation'
import { formatDateTime } from '@/core/time/formatDateTime'
import { UIButton } from '../buttons/UIButton'
import '../controls/ionic'
import { HiddenDialogTitle } from '../dialogs/HiddenDialogTitle'
import { UIDialog } from '../dialogs/UIDialog'
import { TestIds } from '../test-ids'
import styles from './DatePickerSheet.module.css'
import { nameWheelColumns } from './nameWheelColumns'
import { useTypingOnWheel } from './useTypingOnWheel'
import { getWheelRange, type WheelLimits } from './wheelTimes'

defineCustomElement()

export interface DatePickerSheetProps
  extends WheelLimits,
    Pick<JSX.IntrinsicElements['ion-datetime'], 'presentation' | 'preferWheel' | 'disabled'> {
  /** Gets the wheel's value when the person presses DONE: local time, without an offset. */
  updateDate: (value: string) => void
  doneText?: string
  cancelText?: string
  dialogClassName?: string
  /** The test id of the wheel. */
  dataTestId?: string
}

interface Props extends DatePickerSheetProps {
  title: string
  /** Where the wheel starts, see `getWheelStart`; null while the sheet is closed. */
  pickerValue: string | null
  close: () => void
}

/** Makes the wheel show dates and hours as the app's texts do, which use the same calendar everywhere. */
const getWheelLanguage = () =>
  ({
    locale: `${dateTime.locale()}-u-ca-gregory`,
    hourCycle: formatDateTime('2000-01-01T13:00', 'time').includes('13') ? 'h23' : 'h12',
  }) as const

/** The sheet with the date wheel. The wheel's code is large, so import this file lazily. */
export default function DatePickerSheet({
  title,
  pickerValue,
  close,
  updateDate,
  doneText,
  cancelText,
  dialogClassName,
  dataTestId,
  presentation = 'date',
  minuteValues,
  min,
  max,
  ...wheelProps
}: Props) {
  const { t } = useTranslation()
  const wheel = useRef<HTMLIonDatetimeElement>(null)
  const typeOnWheel = useTypingOnWheel()

  const finish = () => {
    const value = wheel.current?.value
    if (typeof value === 'string') updateDate(value)
    close()
  }

  return (
    <UIDialog
      type="custom"
      isOpen={pickerValue !== null}
      close={close}
      rootClassName={dialogClassName}
      contentClassName={styles.sheet}
    >
      <div className={styles.bar}>
        <UIButton fill="clear" size="small" dataTestId={TestIds.UiDatePickerCancelBtnId} onClick={close}>
          {cancelText ?? t('CANCEL')}
        </UIButton>
        <HiddenDialogTitle>{title}</HiddenDialogTitle>
        <UIButton fill="clear" size="small" dataTestId={TestIds.UiDatePickerDoneBtnId} onClick={finish}>
          {doneText ?? t('DONE')}
        </UIButton>
      </div>
      <ion-datetime
        {...wheelProps}
        {...getWheelLanguage()}
        ref={(element) => {
          wheel.current = element
          const stopNaming = element && nameWheelColumns(element)
          return () => {
            stopNaming?.()
            wheel.current = null
          }
        }}
        color="dark"
        size="cover"
        presentation={presentation}
        minuteValues={minuteValues}
        value={pickerValue}
        {...getWheelRange({ min, max, minuteValues })}
        onKeyDown={typeOnWheel}
        data-test-id={dataTestId}
      />
    </UIDialog>
  )
}
