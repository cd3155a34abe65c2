import type texts from '../../../public/translations/generated/en/translation.json'

/** The key of one of the app's texts. With a `count`, the plural is chosen, which has no key of its own. */
export type TextKey = Exclude<keyof typeof texts, `${string}_plural`>
