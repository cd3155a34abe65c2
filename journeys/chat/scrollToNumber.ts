import type { InPage } from './InPage'

/** Scrolls a conversation up, as far as needed, until the message with this number is in the middle. */
export const scrollToNumber = (page: InPage, number: number): Promise<void> =>
  page.evaluate(async (number) => {
    const view = document.querySelector('[role="log"]')!.parentElement!.parentElement!
    const find = () =>
      [...view.querySelectorAll('[data-message-id]')].find((row) => row.textContent.includes(`${number}: `))
    while (!find()) {
      view.scrollBy(0, -1000)
      await new Promise((resolve) => setTimeout(resolve, 50))
    }
    find()!.scrollIntoView({ block: 'center' })
    // The list needs a moment to come to rest.
    await new Promise((resolve) => setTimeout(resolve, 500))
  }, number)
