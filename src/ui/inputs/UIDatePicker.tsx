import { type ReactNode, useEffect, useState } from 'react'
import { dateTime } from '@/core/i18n/dateTime'
import { joinList } from '@/core/i18n/joinTexts'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyView } from '@/core/loading/lazyView'
import { type DateTimeFormat, formatDateTime } from '@/core/time/formatDateTime'
import { classNames } from '../classNames'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
import { useReportFailure } from '../toasts/useReportFailure'
import type { DatePickerSheetProps } from './DatePickerSheet'
import field from './Field.module.css'
import { FieldLabel } from './FieldLabel'
import styles from './UIDatePicker.module.css'
import { getWheelStart } from './wheelTimes'

const DatePickerSheet = lazyView(() => import('./DatePickerSheet'))

interface Props extends DatePickerSheetProps {
  /** ISO 8601, or empty for none. */
  isoDate: string | null | undefined
  /** Where the wheel starts when there is no date yet. Now by default. */
  suggestedDate?: string
  format: DateTimeFormat
  /** "Enter Date" by default. An empty text shows nothing. */
  placeholder?: string
  /** The test id of the field while it shows the placeholder. */
  placeholderTestId?: string
  label?: string
  /** Draws the field instead of the usual one. */
  renderSelectedDate?: (open: () => void) => ReactNode
  selectedDateClassName?: string
  className?: string
}

/** A field that shows a date or a time and opens a sheet with a wheel to choose it. */
export function UIDatePicker({
  isoDate,
  suggestedDate,
  format,
  placeholder,
  placeholderTestId = TestIds.PopulatedDateTimePickerId,
  label,
  renderSelectedDate,
  selectedDateClassName,
  className,
  ...sheetProps
}: Props) {
  const { t } = useTranslation()
  const reportFailure = useReportFailure('UIDatePicker')
  /** The value with which the sheet opens. Null while it is closed, undefined before the first opening. */
  const [pickerValue, setPickerValue] = useState<string | null>()

  useEffect(() => {
    // If the download fails, it is tried again when somebody opens the sheet.
    DatePickerSheet.preload().catch(() => {})
  }, [])

  const open = async () => {
    try {
      await DatePickerSheet.preload()
      setPickerValue(getWheelStart(isoDate || suggestedDate || dateTime().toISOString(), sheetProps))
    } catch (error) {
      reportFailure('open', 'open', error)
    }
  }

  const text = isoDate ? formatDateTime(isoDate, format) : (placeholder ?? t('ENTER_DATE'))
  const name = joinList([label, text]) || t('ENTER_DATE')

  return (
    <div className={className}>
      {label && <FieldLabel>{label}</FieldLabel>}
      {renderSelectedDate ? (
        renderSelectedDate(open)
      ) : (
        <button
          type="button"
          disabled={sheetProps.disabled}
          aria-label={name}
          aria-haspopup="dialog"
          className={classNames(field.box, styles.date, selectedDateClassName)}
          data-test-id={isoDate ? TestIds.PopulatedDateTimePickerId : placeholderTestId}
          onClick={open}
        >
          <UIText weight="bold" color={isoDate ? undefined : 'medium'}>
            {text}
          </UIText>
        </button>
      )}
      {pickerValue !== undefined && (
        <DatePickerSheet
          {...sheetProps}
          title={label || placeholder || t('ENTER_DATE')}
          pickerValue={pickerValue}
          close={() => setPickerValue(null)}
        />
      )}
    </div>
  )
}
