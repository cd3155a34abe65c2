import { DraftStore } from '@/core/storage/DraftStore'
import type { MeetupFormState } from './MeetupFormState'

type Texts = Partial<Pick<MeetupFormState, 'name' | 'details'>>

const FIELDS = ['name', 'details'] as const

/** The texts of a new meetup, which wait for their writer if the session ends or the page closes. */
export const meetupDraft = {
  read(key: string): Texts {
    const kept = FIELDS.map((field) => [field, DraftStore.get(`${key} ${field}`)])
    return Object.fromEntries(kept.filter(([, text]) => text))
  },

  keep(key: string, texts: Texts): void {
    for (const field of FIELDS) {
      const text = texts[field]
      if (text !== undefined) DraftStore.keep(`${key} ${field}`, text)
    }
  },

  forget: (key: string): void => meetupDraft.keep(key, { name: '', details: '' }),
}
