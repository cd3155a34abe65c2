import { fireEvent } from '@testing-library/react'

/** Changes the text of a field as typing does: of the page's first one, unless it is given. */
export function typeText(text: string, field = document.querySelector('ion-input, ion-textarea')!): void {
  fireEvent(field, new CustomEvent('ionInput', { detail: { value: text } }))
}
