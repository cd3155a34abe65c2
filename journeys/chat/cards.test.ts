import { countBy } from 'es-toolkit'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, journey } from '../journey'
import { scrollThroughCards } from './scrollThroughCards'
import { shareManyThings } from './shareManyThings'

// As high as two phones and drawn coarsely, which takes half the time.
journey.use({ viewport: { width: 390, height: 1688 }, deviceScaleFactor: 1 })

journey(
  'whoever scrolls through 100 shared things sees nothing jump, and each is asked for once, when it comes into view',
  async ({ page, backend, openApp }) => {
    const firstId = shareManyThings(backend)
    const countQuestions = () =>
      countBy(
        backend.control.received.filter(({ name }) => /MessageListItem.*_Query/.test(name)),
        ({ name, variables }) => `${name} ${JSON.stringify(variables)}`,
      )
    // They fill the view.
    backend.control.say('bruno', 'odds-and-ends', 'So much to see', 70)
    // After that, queries on their way are sent once more.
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
