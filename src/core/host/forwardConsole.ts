import { sendBridgeMessage } from './sendBridgeMessage'

const LEVELS = ['debug', 'log', 'info', 'warn', 'error'] as const

const toText = (value: unknown): string => {
  if (typeof value !== 'object' || value === null) return String(value)
  const seen = new Set<unknown>()
  try {
    return JSON.stringify(value, (_, part) => {
      if (typeof part !== 'object' || part === null) return part
      if (seen.has(part)) return '...'
      seen.add(part)
      return part
    })
  } catch {
    return String(value)
  }
}

/** `encodeURIComponent` throws on half a surrogate pair, which a truncated text may end in. */
const encode = (text: string): string => encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'))

/** Lets the game's developers read the page's console in the host's log. */
export const forwardConsole = (): void => {
  const original = { ...console }
  window.originalConsole = original
  for (const level of LEVELS) {
    console[level] = (...args: unknown[]) => {
      original[level](...args)
      sendBridgeMessage('console', undefined, { level, message: encode(args.map(toText).join(' ')) })
    }
  }
}
