import { render, screen, waitFor } from '@testing-library/react'
import { useEffect } from 'react'
import { expect, it } from 'vitest'
import { useCoachmarkIntent } from '@/accounts/hints/CoachmarkIntentContext'
import { CoachmarkIntentProvider } from '@/accounts/hints/CoachmarkIntentProvider'
import { usePostCreation } from '@/posts/create/PostCreationContext'
import { tap } from '../../../../testing/tap'
import { PostCreationProvider } from './PostCreationProvider'
// Loaded ahead, since this takes long on a busy machine.
import '@/posts/create/PostCreationFlow'

/** Says what may show beside the form. */
function Page({ isStartedByLink }: { isStartedByLink: boolean }) {
  const { hasCoachmarkBlockingIntent, isIntentPending, setHasCoachmarkBlockingIntent } = useCoachmarkIntent()
  useEffect(
    () => setHasCoachmarkBlockingIntent(isStartedByLink),
    [isStartedByLink, setHasCoachmarkBlockingIntent],
  )
  return (
    <p>{[!isIntentPending && 'greetings', !hasCoachmarkBlockingIntent && 'hints'].filter(Boolean).join()}</p>
  )
}

function Link() {
  const { handleShowCreatePostFromUrl } = usePostCreation()
  return (
    <button type="button" onClick={() => handleShowCreatePostFromUrl('', {})}>
      Link
    </button>
  )
}

it.each([
  [true, '', 'greetings'],
  [false, 'greetings,hints', 'greetings,hints'],
])(
  'in an app that a link to the form has started (%s), there may be "%s", and after the form "%s"',
  async (isStartedByLink, before, after) => {
    const { container } = render(
      <CoachmarkIntentProvider>
        <Page isStartedByLink={isStartedByLink} />
        <PostCreationProvider>
          <Link />
        </PostCreationProvider>
      </CoachmarkIntentProvider>,
    )
    const read = () => container.querySelector('p')!.textContent
    expect(read()).toBe(before)
    await tap('Link')
    await screen.findByRole('dialog')
    expect(read()).toBe('')
    await tap('Close')
    await waitFor(() => expect(read()).toBe(after))
  },
)
