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
 * page's outermost elements, and seldom get as far as its words.
 */
export function describePage(message: string | null, container: Element): Error {
  // Without a message, this is one of several elements that were found.
  if (message === null) return new Error(String(prettyDOM(container, 500)))
  // After a wait, the message of the last try comes once more, with the document.
  const page = container.ownerDocument ? container : document.body
  const words = message.includes(HEADING) ? [] : ['', HEADING, ...readPage(page).map((text) => `  ${text}`)]
  const error = new Error([message, ...words].join('\n'))
  error.name = 'TestingLibraryElementError'
  // The runner then shows the test's line, not this one.
  Error.captureStackTrace(error, describePage)
  return error
}
