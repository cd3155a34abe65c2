import { countBy } from 'es-toolkit'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, journey } from '../journey'
import { scrollThroughCards } from './scrollThroughCards'
import { shareManyThings } from './shareManyThings'

// As tall as two phones and drawn coarsely, which takes half the time.
journey.use({ viewport: { width: 390, height: 1688 }, deviceScaleFactor: 1 })

journey(
  'nothing jumps when somebody scrolls through 100 shared things, and each is requested once, when it comes into view',
  async ({ page, backend, openApp }) => {
    const firstId = shareManyThings(backend)
    const countQuestions = () =>
      countBy(
        backend.control.received.filter(({ name }) => /MessageListItem.*_Query/.test(name)),
        ({ name, variables }) => `${name} ${JSON.stringify(variables)}`,
      )
    // Enough messages to fill the view.
    backend.control.say('bruno', 'odds-and-ends', 'So much to see', 70)
    // Queries that are on their way when this is answered are sent again, so the scrolling begins later.
    const isRead = page.waitForResponse((response) =>
      Boolean(response.request().postData()?.includes('ReadDirectMessageMutation')),
    )
    await openApp(getDmChannelPath('odds-and-ends'))
    await expect(page.getByText('So much to see 70')).toBeInViewport()
    await isRead
    expect(countQuestions()).toEqual({})

    await scrollThroughCards(page, firstId)
    const counts = Object.entries(countQuestions())
    expect(counts.length).toBeGreaterThan(15)
    expect(counts.filter(([, count]) => count > 1)).toEqual([])
  },
)
