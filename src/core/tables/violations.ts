import type { TextKey } from '../i18n/TextKey'

/** The policies that people or content can violate, as the backend names them. */
export const ViolationReason = {
  DANGEROUS_GOODS_AND_SERVICES: 'DANGEROUS_GOODS_AND_SERVICES',
  GAMEPLAY_FAIRNESS: 'GAMEPLAY_FAIRNESS',
  CHILD_SAFETY: 'CHILD_SAFETY',
  VIOLENT_ACTORS: 'VIOLENT_ACTORS',
  SEXUAL_CONTENT: 'SEXUAL_CONTENT',
  GRAPHIC_VIOLENCE_AND_THREATS: 'GRAPHIC_VIOLENCE_AND_THREATS',
  PRIVATE_INFORMATION: 'PRIVATE_INFORMATION',
  MISINFORMATION: 'MISINFORMATION',
  IMPERSONATION: 'IMPERSONATION',
  SPAM: 'SPAM',
  SELF_HARM_AND_SUICIDE: 'SELF_HARM_AND_SUICIDE',
  BULLYING_AND_HARASSMENT: 'BULLYING_AND_HARASSMENT',
  HATEFUL_CONTENT: 'HATEFUL_CONTENT',
  OTHER: 'OTHER',
  GOVERNMENT_TAKEDOWN_INDIA: 'GOVERNMENT_TAKEDOWN_INDIA',
  GOVERNMENT_TAKEDOWN_THAILAND: 'GOVERNMENT_TAKEDOWN_THAILAND',
  GOVERNMENT_TAKEDOWN_INDONESIA: 'GOVERNMENT_TAKEDOWN_INDONESIA',
} as const

export type ViolationReason = keyof typeof ViolationReason

export const isViolationReason = (word: string): word is ViolationReason =>
  Object.hasOwn(ViolationReason, word)

const LONG_TEXTS: { readonly [reason in ViolationReason]?: TextKey } = {
  SELF_HARM_AND_SUICIDE: 'SELF_HARM_AND_SUICIDE_LONG',
  BULLYING_AND_HARASSMENT: 'BULLYING_AND_HARASSMENT_LONG',
  HATEFUL_CONTENT: 'HATEFUL_CONTENT_LONG',
}

interface ReasonTexts {
  translationKeyShort: ViolationReason
  translationKeyLong?: TextKey
}

/** The texts of each reason: a label, and for some a statement of the rule. */
export const VIOLATION_REASON_TRANSLATION_KEYS: { readonly [reason: string]: ReasonTexts } =
  Object.fromEntries(
    Object.values(ViolationReason).map((reason) => [
      reason,
      { translationKeyShort: reason, translationKeyLong: LONG_TEXTS[reason] },
    ]),
  )

/** Reads a comma-separated list of reasons, leaving out unknown ones. */
export const parseViolationReasons = (text: string): ViolationReason[] =>
  text.split(',').flatMap((word) => {
    const texts = VIOLATION_REASON_TRANSLATION_KEYS[word.trim().toUpperCase()]
    return texts ? [texts.translationKeyShort] : []
  })

/** Where a violation was found, as the backend names it in `contentViolationObjectType`. */
export const ViolationObjectType = {
  CLUB: 'CLUB',
  CHANNEL: 'CLUB_CHANNEL',
  EVENT: 'EVENT',
  POST: 'POST',
  TEXTMESSAGE: 'TEXT_MESSAGE',
  COMMENT: 'COMMENT',
} as const

export type ViolationObjectType = (typeof ViolationObjectType)[keyof typeof ViolationObjectType]
