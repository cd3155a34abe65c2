import styles from './focusNewField.module.css'

/**
 * Puts the cursor into a field that has just been rendered, since browsers only apply `autofocus` to fields that come
 * with the page. Ionic's fields take the focus a moment later, but iPhones only open the keyboard within the tap. So
 * another field gets the cursor first, and passes on what is typed in the meantime.
 */
export async function focusNewField(field: HTMLIonInputElement | HTMLIonTextareaElement): Promise<void> {
  const standIn = document.createElement('input')
  standIn.className = styles.standIn!
  field.after(standIn)
  standIn.focus({ preventScroll: true })
  const element = await field.getInputElement()
  element.focus({ preventScroll: true })
  if (standIn.value) {
    element.value += standIn.value
    element.dispatchEvent(new Event('input', { bubbles: true }))
  }
  standIn.remove()
}
