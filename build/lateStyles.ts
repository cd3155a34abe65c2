import type { Plugin } from 'vite'

const IN_HEAD = 'document.head.appendChild(link)'

/**
 * Adds the style sheets that load later to the end of the page instead of its head. While one in the head is loading,
 * WebKit doesn't draw what is new anywhere below it: a card that has just loaded would vanish for a moment, and a chat
 * would no longer be at its newest message.
 */
export const lateStyles = (): Plugin => ({
  name: 'late-styles',
  apply: 'build',
  transform: {
    filter: { id: /vite\/preload-helper/ },
    handler(code) {
      if (!code.includes(IN_HEAD)) this.error('Vite adds style sheets in another way now')
      return { code: code.replace(IN_HEAD, 'document.documentElement.appendChild(link)'), map: null }
    },
  },
})
