import { escape as escapeHtml } from 'es-toolkit'
import { smallPage } from './smallPage'

interface Choice {
  value: string
  name: string
  details: string
}

interface Page {
  title: string
  question: string
  /** The form's field that gets the value of the choice. */
  field: string
  choices: readonly Choice[]
}

/**
 * A page of an outside service, on which people choose which of its made-up accounts is theirs. It posts to its own
 * address.
 */
export function choicePage({ title, question, field, choices }: Page): Response {
  const drawChoice = ({ value, name, details }: Choice) => `
    <button name="${field}" value="${escapeHtml(value)}">
      <img src="/images/people/${encodeURIComponent(value)}?size=96" alt="">
      <b>${escapeHtml(name)}</b>
      <small>${escapeHtml(details)}</small>
    </button>`
  return smallPage(title, question, `<form method="post">${choices.map(drawChoice).join('')}</form>`)
}
