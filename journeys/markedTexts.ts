import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { BrowserContext } from '@playwright/test'
import type { PageScript } from '../backend/site/PageScript'

/** The marks before and after a text: invisible hyphens and spaces, in an order that no text contains. */
export const [BEGIN, END] = ['\u00ad\u00ad', '\u00ad\u200b']

const TEXTS = /^\/translations\/\w+\/[\w-]+\/translation\.json$/

/** Serves each text between two marks, which let `findHardCodedWords` tell it from words in the code. */
export const markedTexts: PageScript = {
  addTo: (page) => page,
  fetch({ url }) {
    const { pathname } = new URL(url)
    if (!TEXTS.test(pathname)) return null
    const file = join(import.meta.dirname, '../dist', pathname)
    const mark = (_: string, text: unknown) => (typeof text === 'string' ? BEGIN + text + END : text)
    return Response.json(JSON.parse(readFileSync(file, 'utf8'), mark))
  },
}

declare global {
  interface Window {
    /** The text of a node or an attribute with its marks. */
    getMarkedText(node: Node, attribute?: string): string
  }
}

/** Removes the marks from the pages, so that journeys find the texts as people read them. */
export const hideMarks = (context: BrowserContext) =>
  context.addInitScript(
    (marks) => {
      const pattern = new RegExp(marks.join('|'), 'g')
      const marked = new WeakMap<Node, Record<string, string>>()
      const hide = (node: Node | null, text: unknown, attribute = '') => {
        if (node && typeof text === 'string' && text.search(pattern) >= 0)
          marked.set(node, { ...marked.get(node), [attribute]: text })
        else if (node && marked.has(node)) delete marked.get(node)![attribute]
      }
      const strip = <T>(text: T) => (typeof text === 'string' ? text.replace(pattern, '') : text)

      const { createTextNode } = Document.prototype
      Document.prototype.createTextNode = function (text) {
        const node = createTextNode.call(this, strip(text))
        hide(node, text)
        return node
      }
      const { setAttribute } = Element.prototype
      Element.prototype.setAttribute = function (name, value) {
        // Ionic's controls pass their labels on to other elements.
        if (this.localName.includes('-')) return setAttribute.call(this, name, value)
        setAttribute.call(this, name, strip(value))
        hide(this, value, name)
      }
      for (const name of ['textContent', 'nodeValue'] as const) {
        const property = Object.getOwnPropertyDescriptor(Node.prototype, name)!
        Object.defineProperty(Node.prototype, name, {
          ...property,
          set(this: Node, text) {
            property.set!.call(this, strip(text))
            hide(this instanceof Element ? this.firstChild : this, text)
          },
        })
      }
      window.getMarkedText = (node, attribute = '') =>
        marked.get(node)?.[attribute] ??
        (attribute ? (node as Element).getAttribute(attribute) : node.nodeValue) ??
        ''
    },
    [BEGIN, END],
  )
