import mapObject, { type PublicMeetupPage_Query } from '@/__generated__/PublicMeetupPage_Query.graphql'
import event from '@/__generated__/PublicMeetupWithoutLocationPage_Query.graphql'
import { fetchEarly } from '@/core/graphql/earlyAnswers'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'

/** If the address leads to a meetup's public page, sends that page's query while its code is loading. */
export async function askForPublicMeetup(): Promise<void> {
  const { pathname } = window.location
  const ask = (page: Parameters<typeof getPublicPath>[0], request: typeof mapObject) => {
    const start = `${getPublicPath(page)}/`
    if (!pathname.startsWith(start)) return
    const ids = [decodeURIComponent(pathname.slice(start.length))]
    void fetchEarly<PublicMeetupPage_Query>(request, { ids }, 'public')
  }
  ask('meetup', mapObject)
  ask('meetupWithoutLocation', event)
}
