/**
 * Android's keyboards leave the last word open to corrections. A tap elsewhere ends that, for which the browser scrolls
 * back to the field, so the tap misses its button. This returns the page to where it was.
 */
function keepPlace({ target }: MouseEvent): void {
  const field = document.activeElement
  if (!field || field.contains(target as Node)) return
  const places: [Element, number][] = []
  for (let box = field.parentElement; box; box = box.parentElement) places.push([box, box.scrollTop])
  const restore = () => {
    for (const [box, top] of places) box.scrollTop = top
  }
  field.addEventListener('compositionend', restore)
  // By then, the tap has moved the focus.
  setTimeout(() => field.removeEventListener('compositionend', restore))
}

document.addEventListener('mousedown', keepPlace, { capture: true })
