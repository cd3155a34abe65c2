import remarkGfm from 'remark-gfm'

/** What markdown supports beyond its basics, in every text: tables, strikethrough, task lists, bare addresses. */
export const MARKDOWN_EXTENSIONS = [remarkGfm]
