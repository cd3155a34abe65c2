import { fireEvent } from '@testing-library/react'

/** Changes a field's text as typing does. By default it is the first field on the page. */
export function typeText(text: string, field = document.querySelector('ion-input, ion-textarea')!): void {
  fireEvent(field, new CustomEvent('ionInput', { detail: { value: text } }))
}
