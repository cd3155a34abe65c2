import { EmbeddablePlugins } from '@/core/device/EmbeddablePlugins'

/** For pages that may not use the clipboard otherwise: copies what is selected in a field. */
function copyFromField(text: string): boolean {
  const formerFocus = document.activeElement as HTMLElement | null
  const field = document.createElement('textarea')
  field.value = text
  // Neither a keyboard nor a scroll.
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  formerFocus?.focus({ preventScroll: true })
  return isCopied
}

/** Puts a text on the clipboard of the host game, the phone or the browser, and says whether it is there. */
export async function copyText(text: string): Promise<boolean> {
  if (!text) return false
  try {
    await EmbeddablePlugins.Clipboard.write({ string: text })
    return true
  } catch {
    return copyFromField(text)
  }
}
