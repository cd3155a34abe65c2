import type { Translate } from '@/core/i18n/useTranslation'

interface Author {
  readonly id: string
  readonly displayName: string | null | undefined
  readonly username: string | null | undefined
  readonly avatarUrl: string | null | undefined
}

/** The author to show for a post. They are missing if their account was deleted. */
export const getPostAuthor = (author: Author | null | undefined, t: Translate) => ({
  id: author?.id,
  avatarUrl: author?.avatarUrl,
  name: author ? author.displayName || author.username || '' : t('COMMENT_AUTHOR_REMOVED'),
})
