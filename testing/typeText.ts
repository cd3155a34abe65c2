import { fireEvent } from '@testing-library/react'

/** Changes the text of a field as typing does. By default it is the first field of the page. */
export function typeText(text: string, field = document.querySelector('ion-input, ion-textarea')!): void {
  fireEvent(field, new CustomEvent('ionInput', { detail: { value: text } }))
}
