import { stripVTControlCharacters } from 'node:util'
import type { ViteDevServer } from 'vite'

/** Shows an error over the open pages until they reload. */
export function showError({ ws }: Pick<ViteDevServer, 'ws'>, error: unknown): void {
  const { message, stack = '' } = error as Error
  const calls = stack.split('\n').filter((line) => /^\s+at /.test(line))
  ws.send({ type: 'error', err: { message: stripVTControlCharacters(message), stack: calls.join('\n') } })
}
