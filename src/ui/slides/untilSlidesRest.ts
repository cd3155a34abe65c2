/** Resolves when the slides around an element have stopped moving, so that heavy work does not disturb them. */
export async function untilSlidesRest(element: Element): Promise<void> {
  while (element.closest('[data-moving]')) await new Promise(requestAnimationFrame)
}
