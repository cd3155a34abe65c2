import { useEffect, useRef, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UITextArea } from '@/ui/inputs/UITextArea'
import { TestIds } from '@/ui/test-ids'

interface Props {
  placeholder: string
  value: string
  onChange: (text: string) => void
}

/** A text field for a reason in the person's own words. It scrolls into view when the keyboard has opened. */
export function CustomReasonField({ placeholder, value, onChange }: Props) {
  const { t } = useTranslation()
  const field = useRef<HTMLIonTextareaElement>(null)
  const [isFocused, setIsFocused] = useState(false)

  useEffect(() => {
    if (!isFocused) return
    const moveIntoView = () => field.current?.scrollIntoView({ behavior: 'smooth', block: 'center' })
    window.addEventListener('keyboardDidShow', moveIntoView, { once: true })
    return () => window.removeEventListener('keyboardDidShow', moveIntoView)
  }, [isFocused])

  return (
    <UITextArea
      label={t('REASON_FOR_REPORT')}
      placeholder={placeholder}
      rows={5}
      maxlength={1000}
      textareaRef={field}
      value={value}
      onionInput={({ detail }) => onChange(detail.value ?? '')}
      onionFocus={() => setIsFocused(true)}
      onionBlur={() => setIsFocused(false)}
      dataTestId={TestIds.ReasonForReportInputId}
    />
  )
}
