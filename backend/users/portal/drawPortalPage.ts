import { escape as escapeHtml } from 'es-toolkit'
import type { Person } from '../../accounts/people'

const STYLE = `
  * { box-sizing: border-box }
  body { margin: 0; background: #fff; color: #22344f; font: 16px/1.4 system-ui, sans-serif }
  form { display: grid; gap: 24px; max-width: 420px; margin: auto; padding: 24px 20px }
  img { display: block; width: 100%; border-radius: 50% }
  label, legend { font-weight: 600 }
  input[name=displayName] {
    display: block; width: 100%; margin-top: 8px; padding: 12px 14px; font: inherit; font-weight: 400; color: inherit;
    background: #f7fafd; border: 1px solid #8595ab; border-radius: 12px;
  }
  fieldset { display: grid; grid-template-columns: repeat(4, 1fr); gap: 12px; margin: 0; padding: 0; border: 0 }
  legend { margin-bottom: 8px; padding: 0 }
  fieldset label { position: relative; border-radius: 50%; cursor: pointer }
  fieldset input { position: absolute; inset: 0; opacity: 0 }
  label:has(:checked) { box-shadow: 0 0 0 3px #fff, 0 0 0 6px #006dc0 }
  button {
    padding: 14px; font: inherit; font-weight: 600; color: #fff; background: #006dc0; border: 0; border-radius: 12px;
    cursor: pointer;
  }
  :focus-visible, label:has(:focus-visible) { outline: 3px solid #006dc0; outline-offset: 4px }
  p { margin: 0; text-align: center }
`

/** The pictures that somebody can choose from: their own portrait and some creatures. */
export const getPortraits = ({ id }: Person): string[] => [
  `people/${id}`,
  'creatures/Cindermaw',
  'creatures/Thornox',
  'creatures/Mossling',
]

const drawPortrait = (path: string, index: number, isChosen: boolean) => `
  <label>
    <input type="radio" name="portrait" value="${escapeHtml(path)}" aria-label="Picture ${index + 1}"${isChosen ? ' checked' : ''}>
    <img src="/images/${escapeHtml(path)}" alt="">
  </label>`

/** The page in the frame of the app's settings. `message` says what has become of the latest changes. */
export const drawPortalPage = (person: Person, message = '') => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<meta name="referrer" content="no-referrer">
<title>Your profile</title>
<style>${STYLE}</style>
<form method="post">
  <label>Display name
    <input name="displayName" value="${escapeHtml(person.displayName)}" maxlength="30" required autocomplete="off">
  </label>
  <fieldset>
    <legend>Picture</legend>
    ${getPortraits(person)
      .map((path, index) => drawPortrait(path, index, path === person.portrait))
      .join('')}
  </fieldset>
  <button>Save</button>
  <p role="status">${escapeHtml(message)}</p>
</form>`
