import { escape as escapeHtml } from 'es-toolkit'

const STYLE = `
  body { margin: 0; background: #f7fafd; color: #22344f; font: 16px/1.4 system-ui, sans-serif }
  main { box-sizing: border-box; max-width: 420px; margin: auto; padding: 40px 20px }
  h1 { margin: 0; font-size: 24px }
  h2 { margin: 0 0 8px; font-size: 16px }
  p { margin: 4px 0 24px; color: #5a6b84; text-wrap: balance }
  dl { display: grid; grid-template-columns: auto 1fr; gap: 4px 14px; margin: 0 0 24px; overflow-wrap: anywhere }
  dt { color: #5a6b84 }
  dd { margin: 0 }
  a, button {
    display: block; box-sizing: border-box; width: 100%; margin-top: 8px; padding: 10px 14px; text-align: start;
    font: inherit; color: inherit; text-decoration: none;
    background: #fff; border: 1px solid #dbe3ec; border-radius: 14px; cursor: pointer;
  }
  button { display: grid; grid-template-columns: 48px 1fr; column-gap: 14px; align-items: center }
  a:hover, button:hover { border-color: #006dc0 }
  :focus-visible { outline: 2px solid #006dc0; outline-offset: 2px }
  img { grid-row: span 2; width: 48px; height: 48px; border-radius: 50% }
  b { align-self: end }
  small { align-self: start; font-size: 14px; color: #5a6b84 }
`

/** A page that stands in for one of an outside service. `content` is HTML. */
export function smallPage(title: string, text: string, content = ''): Response {
  const page = `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>${STYLE}</style>
<main>
  <h1>${escapeHtml(title)}</h1>
  <p>${escapeHtml(text)}</p>
  ${content}
</main>`
  return new Response(page, { headers: { 'Content-Type': 'text/html; charset=utf-8' } })
}
