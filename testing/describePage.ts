import { prettyDOM } from '@testing-library/react'

const HEADING = 'The page says:'

/** What people read at an element itself, or hear from a screen reader. */
function readWords(element: Element): string {
  const texts = [...element.childNodes].filter(({ nodeType }) => nodeType === Node.TEXT_NODE)
  return (element.getAttribute('aria-label') ?? texts.map(({ textContent }) => textContent).join('')).trim()
}

const readPage = (element: Element): string[] =>
  element.matches('script, style, [inert]')
    ? []
    : [readWords(element), ...[...element.children].flatMap(readPage)].filter(Boolean)

/**
 * The error of a test that misses something on the page, or finds it more than once. Testing Library would print the
 * page's outermost elements and seldom get as far as its words.
 */
export function describePage(message: string | null, container: Element): Error {
  // Without a message, this describes one of several elements that were found.
  if (message === null) return new Error(String(prettyDOM(container, 500)))
  // After a wait, this is called once more, with the last try's message and the whole document.
  const page = container.ownerDocument ? container : document.body
  const words = message.includes(HEADING) ? [] : ['', HEADING, ...readPage(page).map((text) => `  ${text}`)]
  const error = new Error([message, ...words].join('\n'))
  error.name = 'TestingLibraryElementError'
  // Makes the runner show the test's line, not this one.
  Error.captureStackTrace(error, describePage)
  return error
}
