import { escape as escapeHtml } from 'es-toolkit'

const STYLE = `
  body { margin: 0; background: #f7fafd; color: #22344f; font: 16px/1.4 system-ui, sans-serif }
  main { box-sizing: border-box; max-width: 420px; margin: auto; padding: 40px 20px }
  h1 { margin: 0; font-size: 24px }
  p { margin: 4px 0 24px; color: #5a6b84; text-wrap: balance }
  button {
    display: grid; grid-template-columns: 48px 1fr; column-gap: 14px; align-items: center;
    width: 100%; margin-top: 8px; padding: 10px 14px; text-align: start; font: inherit; color: inherit;
    background: #fff; border: 1px solid #dbe3ec; border-radius: 14px; cursor: pointer;
  }
  button:hover { border-color: #006dc0 }
  button:focus-visible { outline: 2px solid #006dc0; outline-offset: 2px }
  img { grid-row: span 2; width: 48px; height: 48px; border-radius: 50% }
  b { align-self: end }
  small { align-self: start; font-size: 14px; color: #5a6b84 }
`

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

/** A page of an outside service, on which one chooses who of its made-up people to be. It posts to its own address. */
export function choicePage({ title, question, field, choices }: Page): Response {
  const drawChoice = ({ value, name, details }: Choice) => `
    <button name="${field}" value="${escapeHtml(value)}">
      <img src="/images/people/${encodeURIComponent(value)}?size=96" alt="">
      <b>${escapeHtml(name)}</b>
      <small>${escapeHtml(details)}</small>
    </button>`
  const page = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>${STYLE}</style>
<main>
  <h1>${escapeHtml(title)}</h1>
  <p>${escapeHtml(question)}</p>
  <form method="post">${choices.map(drawChoice).join('')}</form>
</main>`
  return new Response(page, { headers: { 'Content-Type': 'text/html; charset=utf-8' } })
}
