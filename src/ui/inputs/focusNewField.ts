import styles from './focusNewField.module.css'

/**
 * Puts the cursor into a field that has just been drawn: browsers apply `autofocus` only to fields that come with the page.
 * Ionic's take it a moment later, but iPhones open the keyboard only within the tap. So another field has the cursor first,
 * and hands over what is typed meanwhile.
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
