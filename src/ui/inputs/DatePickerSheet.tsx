import { defineCustomElement } from '@ionic/core/components/ion-datetime.js'
import { type JSX, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { dateTime } from '@/core/i18n/dateTime'
import { UIButton } from '../buttons/UIButton'
import '../controls/ionic'
import { DialogTitle } from '../dialogs/DialogTitle'
import { UIDialog } from '../dialogs/UIDialog'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
import styles from './DatePickerSheet.module.css'

defineCustomElement()

export interface DatePickerSheetProps
  extends Pick<
    JSX.IntrinsicElements['ion-datetime'],
    'presentation' | 'min' | 'max' | 'locale' | 'minuteValues' | 'preferWheel' | 'disabled'
  > {
  /** Gets the wheel's value when the person presses DONE: local time, without an offset. */
  updateDate: (value: string) => void
  doneText?: string
  cancelText?: string
  dialogClassName?: string
  /** On the wheel. */
  dataTestId?: string
}

interface Props extends DatePickerSheetProps {
  title: string
  /** ISO 8601; null while the sheet is closed. */
  pickerValue: string | null
  close: () => void
}

/** The wheel reads the hours of a text and overlooks its offset. */
const toLocalTime = (isoDate: string) => dateTime(isoDate).format()

/** The sheet with the heavy date wheel. */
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
  min,
  max,
  ...wheelProps
}: Props) {
  const { t } = useTranslation()
  const wheel = useRef<HTMLIonDatetimeElement>(null)

  const finish = async () => {
    // Untouched, the wheel keeps the value it was given, even where it shows another that is allowed.
    await wheel.current?.confirm()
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
          <UIText weight="semiBold">{cancelText ?? t('CANCEL')}</UIText>
        </UIButton>
        <DialogTitle className={styles.title}>{title}</DialogTitle>
        <UIButton fill="clear" size="small" dataTestId={TestIds.UiDatePickerDoneBtnId} onClick={finish}>
          <UIText weight="semiBold">{doneText ?? t('DONE')}</UIText>
        </UIButton>
      </div>
      <ion-datetime
        {...wheelProps}
        ref={wheel}
        color="dark"
        size="cover"
        presentation={presentation}
        value={pickerValue && toLocalTime(pickerValue)}
        min={min && toLocalTime(min)}
        max={max && toLocalTime(max)}
        data-test-id={dataTestId}
      />
    </UIDialog>
  )
}
