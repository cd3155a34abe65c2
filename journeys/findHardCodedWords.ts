import type { Page } from '@playwright/test'
import { escapeRegExp } from 'es-toolkit'
import type { Backend } from '../backend/createBackend'
import { nameOfPlace } from '../backend/map/town/nameOfPlace'
import { BEGIN, END } from './markedTexts'

/** What the page writes itself: dates, times, numbers with their units, and a version for administrators. */
const FORMATTED =
  /\b(?:jan|feb|mar|apr|may|jun|jul|aug|sep|oct|nov|dec|(?:mon|tue|wed|thu|fri|sat|sun)(?:[a-z]*day)?)\b|\b(?:second|minute|hour|day|week|month|year)s?(?: ago)?\b|\d+(?:st|nd|rd|th|[KMB])\b|\b(?:[AP]M|JS)\b/i

const GAMES = ['Grimhollow', 'Lumarch', 'Morletta', 'Obrinth', 'Tumbrikka', 'Velloria']
const NAMES = ['App Store', 'Google Play', 'Quillmar Bot', ...GAMES]

/** These hold code, what somebody is writing, licences, or words that others bring along: emoji, a help desk, a map. */
const SKIPPED =
  'script, style, noscript, iframe, textarea, [translate=no], em-emoji-picker, help-desk-chat, .gm-style-cc'

/** All texts in the data, without the names of its fields and types. */
function collectStrings(data: unknown, found = new Set<string>(), seen = new Set<unknown>()): Set<string> {
  if (typeof data === 'string') found.add(data)
  if (typeof data !== 'object' || !data || seen.has(data)) return found
  seen.add(data)
  const isList = Symbol.iterator in data
  const values = isList ? [...(data as Iterable<unknown>)] : Object.values({ ...data, __typename: null })
  for (const value of values) collectStrings(value, found, seen)
  return found
}

/** Collects all of the backend's responses from now on. */
export function hearAnswers(backend: Backend): unknown[] {
  const answers: unknown[] = []
  const { fetch } = backend
  backend.fetch = async (request) => {
    const response = await fetch(request)
    const isJson = response?.headers.get('Content-Type')?.includes('json')
    const text = isJson && (await response!.clone().text())
    if (text) answers.push(JSON.parse(text))
    return response
  }
  return answers
}

/**
 * The words on the page, including those for screen readers, that come neither from the text files nor from the
 * backend.
 */
export async function findHardCodedWords(
  page: Page,
  { data, control }: Backend,
  answers: unknown[],
): Promise<string[]> {
  const parts = await page.evaluate(
    ([begin, end, skipped]) => {
      const found: string[] = []
      // A text may span several nodes, and contain other texts.
      let depth = 0
      const collect = (text: string) => {
        for (const part of text.split(new RegExp(`(${begin}|${end})`))) {
          if (part === begin) depth++
          else if (part === end) depth--
          else if (!depth) found.push(part)
        }
      }
      const walk = (root: Node) => {
        const walker = document.createTreeWalker(
          root,
          NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT,
          (node) =>
            node instanceof Element && node.matches(skipped)
              ? NodeFilter.FILTER_REJECT
              : NodeFilter.FILTER_ACCEPT,
        )
        while (walker.nextNode()) {
          const node = walker.currentNode
          if (node instanceof Text) collect(window.getMarkedText(node))
          else if (node instanceof Element && !depth && !node.matches('.gm-style > *, .gm-style canvas'))
            for (const name of ['aria-label', 'alt', 'title', 'placeholder', 'aria-description'])
              collect(window.getMarkedText(node, name))
          if (node instanceof Element && node.shadowRoot) walk(node.shadowRoot)
        }
      }
      walk(document.body)
      if (depth) found.push('A text has lost one of its marks')
      return found
    },
    [BEGIN, END, SKIPPED] as const,
  )
  // The phone itself provides the names of places.
  const position = await page.evaluate(() => window.simulatedPhone?.state.position)
  const place = position && nameOfPlace({ lat: position.latitude, lng: position.longitude })
  const known = [...collectStrings([data, place, control.received, answers, NAMES])]
  const isUnknown = (words: string) => {
    if (!/\p{L}{2}/u.test(words)) return false
    const pattern = new RegExp(`(?<!\\p{L})${escapeRegExp(words.trim())}(?!\\p{L})`, 'u')
    return !known.some((text) => pattern.test(text))
  }
  return [...new Set(parts)]
    .flatMap((part) => part.split(/[^\p{L}\p{M}\p{N}'’ -]+/u))
    .filter(isUnknown)
    .flatMap((part) => part.split(FORMATTED))
    .filter(isUnknown)
}
