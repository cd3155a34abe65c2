import type { TextKey } from '@/core/i18n/TextKey'

const MIN_LENGTH = 3
const MAX_LENGTH = 30

/**
 * Letters, with the marks that Thai and Hindi need, numbers and emoji, and hyphens and underscores anywhere but at the
 * start.
 */
const ALLOWED = /^(?![-_])[\p{L}\p{M}\p{N}\p{Emoji}_-]*$/u

/** Whether a text channel can have this name, just as it was typed, and if not, the text that says why. */
export function validateChannelName(name: string): { isValid: boolean; error?: TextKey } {
  if (!ALLOWED.test(name)) return { isValid: false, error: 'ERROR_CHANNEL_INVALID_CHARACTERS' }
  if (name.length < MIN_LENGTH || name.length > MAX_LENGTH) {
    return { isValid: false, error: 'ERROR_INVALID_CHANNEL_NAME' }
  }
  return { isValid: true }
}
