import type { Options } from 'react-markdown'
import remarkGfm from 'remark-gfm'

/**
 * What markdown supports beyond its basics, in every text: tables, strikethrough, task lists, bare addresses. Only two
 * tildes strike a text through, since a single one often stands between two times, as in "10~12".
 */
export const MARKDOWN_EXTENSIONS: Options['remarkPlugins'] = [[remarkGfm, { singleTilde: false }]]
