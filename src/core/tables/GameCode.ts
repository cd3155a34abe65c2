/** Orvenda's games that content can belong to, as the backend and host games name them. */
export const GameCode = {
  LMR: 'LMR',
  MRL: 'MRL',
  SAMPLE: 'SAMPLE',
  KEB: 'KEB',
  TUMBRIK: 'TUMBRIK',
  OBRINTH: 'OBRINTH',
  ORVSOCIAL: 'ORVSOCIAL',
  QUILLMAR: 'QUILLMAR',
  GRIMH: 'GRIMH',
  VELLORAN: 'VELLORAN',
} as const

export type GameCode = keyof typeof GameCode
