import type { ReactNode } from 'react'

interface Props {
  /** What screen readers say. */
  title: string
  /** The two lines of the badge. */
  words: [small: string, large: string]
  /** The store's mark, 24 by 24. */
  children: ReactNode
}

/** The black badge by which people know a store. */
export const StoreBadge = ({ title, words: [small, large], children }: Props) => (
  <svg width={146} height={40} viewBox="0 0 146 40" role="img" aria-label={title}>
    <rect width={146} height={40} rx={7} fill="#000" />
    <svg x={11} y={8} width={24} height={24} viewBox="0 0 512 512" fill="#fff" aria-hidden>
      {children}
    </svg>
    <g fill="#fff" fontFamily="var(--font-family)" aria-hidden>
      <text x={43} y={14} fontSize={9} fontWeight={500}>
        {small}
      </text>
      <text x={43} y={30.5} fontSize={18} fontWeight={600}>
        {large}
      </text>
    </g>
  </svg>
)
