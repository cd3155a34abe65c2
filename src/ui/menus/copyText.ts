import { EmbeddablePlugins } from '@/core/device/EmbeddablePlugins'
import { isPlainWeb } from '@/core/platform/platform'

/** A fallback for pages that may not use the clipboard API: copies the text from a selected field. */
function copyFromField(text: string): boolean {
  const formerFocus = document.activeElement as HTMLElement | null
  const field = document.createElement('textarea')
  field.value = text
  // Keeps the phone's keyboard closed, and the page from scrolling to the field.
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  formerFocus?.focus({ preventScroll: true })
  return isCopied
}

/**
 * Copies a text to the clipboard of the host game, the phone or the browser, and resolves to whether it is there. Call
 * this within the tap, even if the text is still loading. It rejects if the text can't be loaded.
 */
export async function copyText(text: string | Promise<string>): Promise<boolean> {
  if (!text) return false
  try {
    if (isPlainWeb && text instanceof Promise) {
      // After the tap, Safari only accepts what was promised to it during the tap.
      const blob = text.then((text) => new Blob([text], { type: 'text/plain' }))
      await Promise.all([blob, navigator.clipboard.write([new ClipboardItem({ 'text/plain': blob })])])
    } else {
      await EmbeddablePlugins.Clipboard.write({ string: await text })
    }
    return true
  } catch {
    return copyFromField(await text)
  }
}
