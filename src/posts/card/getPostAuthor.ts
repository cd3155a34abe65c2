import type { Translate } from '@/core/i18n/useTranslation'
import type { Person } from '@/ui/people/PeopleContext'

/** How to show the author of a post, who is missing if their account was deleted. */
export const getPostAuthor = (
  author: Person | null | undefined,
  getName: (person: Person) => string,
  t: Translate,
) => ({
  id: author?.id,
  avatarUrl: author?.avatarUrl,
  name: author ? getName(author) : t('COMMENT_AUTHOR_REMOVED'),
})
