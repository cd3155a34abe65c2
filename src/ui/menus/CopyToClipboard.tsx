import { type MouseEvent, type ReactNode, useEffect, useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { copyText } from './copyText'

const SHOW_COPIED_MS = 1500

interface CopyState {
  copyStatus: 'ready' | 'copied'
  /** The translated text for this status. */
  copyStateStr: string
}

interface Props {
  textToCopy: string
  onClick?: (event: MouseEvent) => void
  onSuccessfulCopy?: () => void
  onFailToCopy?: () => void
  className?: string
  /** Renders what people tap. It should be a button, so that it also works with a keyboard. */
  children: (state: CopyState) => ReactNode
}

/** Copies a text when its content is tapped. */
export function CopyToClipboard({
  textToCopy,
  onClick,
  onSuccessfulCopy,
  onFailToCopy,
  className,
  children,
}: Props) {
  const { t } = useTranslation()
  const [copiedAt, setCopiedAt] = useState<number>()

  useEffect(() => {
    if (!copiedAt) return
    const timer = setTimeout(() => setCopiedAt(undefined), SHOW_COPIED_MS)
    return () => clearTimeout(timer)
  }, [copiedAt])

  const copy = async (event: MouseEvent) => {
    onClick?.(event)
    if (await copyText(textToCopy)) {
      setCopiedAt(Date.now())
      onSuccessfulCopy?.()
    } else {
      onFailToCopy?.()
    }
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: keys press the button inside
    <div role="presentation" className={className} onClick={copy}>
      {children(
        copiedAt
          ? { copyStatus: 'copied', copyStateStr: t('COPIED') }
          : { copyStatus: 'ready', copyStateStr: t('COPY') },
      )}
    </div>
  )
}
