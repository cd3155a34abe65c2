import type { ReactNode } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'

interface Props {
  /** Shown above the store's name. */
  words: TextKey
  store: string
  /** The store's logo, 24 by 24 pixels. */
  children: ReactNode
}

/** The black badge that people know a store by. */
export function StoreBadge({ words, store, children }: Props) {
  const { t } = useTranslation()
  return (
    <svg width={146} height={40} viewBox="0 0 146 40" role="img" aria-label={`${t(words)} ${store}`}>
      <rect width={146} height={40} rx={7} fill="#000" />
      <svg x={11} y={8} width={24} height={24} viewBox="0 0 512 512" fill="#fff" aria-hidden>
        {children}
      </svg>
      <g fill="#fff" fontFamily="var(--font-family)" aria-hidden>
        <text x={43} y={14} fontSize={9} fontWeight={500}>
          {t(words)}
        </text>
        <text x={43} y={30.5} fontSize={18} fontWeight={600}>
          {store}
        </text>
      </g>
    </svg>
  )
}
