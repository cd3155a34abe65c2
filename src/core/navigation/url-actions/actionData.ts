import { toAsciiJson } from '../../text/toAsciiJson'

/** Anybody can write an address, so the values can be anything. */
export type ActionData = Readonly<Record<string, unknown>>

export const encodeActionData = (data: object): string => encodeURIComponent(btoa(toAsciiJson(data)))

/** Empty when the text can't be read. */
export function decodeActionData(text: string | null): ActionData {
  try {
    return { ...JSON.parse(atob(decodeURIComponent(text ?? ''))) }
  } catch {
    return {}
  }
}
