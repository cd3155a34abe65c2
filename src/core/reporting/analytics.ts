export const AnalyticsDimension = {
  clientInfo: 'dimension1',
  isEmbedded: 'dimension2',
  appVersion: 'dimension3',
} as const

export type AnalyticsDimension = (typeof AnalyticsDimension)[keyof typeof AnalyticsDimension]

export const setAnalyticsDimension = (_dimension: AnalyticsDimension, _value: unknown): void => {}
