import remarkGfm from 'remark-gfm'

/** What markdown can do here beyond its basics, in every text: tables, strikethrough, task lists, bare addresses. */
export const MARKDOWN_EXTENSIONS = [remarkGfm]
