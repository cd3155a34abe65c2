/** How many pixels of the page the phone's keyboard covers. It only does so in browsers. */
export function getKeyboardHeight(): number {
  const visible = window.visualViewport
  // Zooming in also makes the visible part of the page smaller.
  if (!visible || visible.scale > 1.01) return 0
  const covered = document.documentElement.clientHeight - visible.offsetTop - visible.height
  return covered < 1 ? 0 : covered
}

export function onKeyboardHeightChange(follow: () => void): () => void {
  const visible = window.visualViewport
  visible?.addEventListener('resize', follow)
  visible?.addEventListener('scroll', follow)
  return () => {
    visible?.removeEventListener('resize', follow)
    visible?.removeEventListener('scroll', follow)
  }
}
