import { createContext, useContext } from 'react'

export interface UtmParams {
  utmSource?: string
  utmMedium?: string
  utmCampaign?: string
  utmContent?: string
}

/** A parameter of an address: its key and value. */
export type SearchParam = readonly [key: string, value: string]

/** The marketing parameters of the link that opened the app. */
export interface UtmSource {
  /** Remembers the marketing parameters in a query string and takes them out of the address. */
  handleUtmParameters(search: string): void
  getUtmSource(): string | undefined
  getUtmMedium(): string | undefined
  getUtmContent(): string | undefined
  getUtmCampaign(): string | undefined
  getEntryPointParam(): string | undefined
  /** Null when there are none. */
  getUtmParams(): UtmParams | null
  getUtmSearchParams(): SearchParam[]
  /** Like `getUtmSearchParams`, with the entry point. */
  getAllMarketingSearchParams(): SearchParam[]
}

const nothing = () => undefined

export const UtmSourceContext = createContext<UtmSource>({
  handleUtmParameters: () => {},
  getUtmSource: nothing,
  getUtmMedium: nothing,
  getUtmContent: nothing,
  getUtmCampaign: nothing,
  getEntryPointParam: nothing,
  getUtmParams: () => null,
  getUtmSearchParams: () => [],
  getAllMarketingSearchParams: () => [],
})

export const useUtmSource = (): UtmSource => useContext(UtmSourceContext)
