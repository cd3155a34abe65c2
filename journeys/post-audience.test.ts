import type { Page } from '@playwright/test'
import { putPostOnMap } from '../backend/posts/putPostOnMap'
import { getMapObjectPath } from '../src/core/navigation/routes/mapObjectPaths'
import { awaitToast } from './awaitToast'
import { expect, journey } from './journey'
import { IN_TOWN } from './meetups/IN_TOWN'

journey.use(IN_TOWN)

const WORDS = 'Sunset at the bridge'
const { latitude, longitude } = IN_TOWN.geolocation
const POST_ON_MAP = getMapObjectPath(latitude, longitude, 'sunset', 'MRL')

/** Reads all of the backend's responses to somebody from now on. */
function readAnswers(page: Page): () => Promise<string> {
  const answers: Promise<string>[] = []
  page.on('response', (response) => {
    if (response.url().endsWith('/graphql')) answers.push(response.text().catch(() => ''))
  })
  return async () => (await Promise.all(answers)).join('\n')
}

journey(
  'a post that its author has changed from everyone to friends is on a friend’s map and in no response to a stranger',
  async ({ page, backend, openApp, openSecondPage }) => {
    const content = { photoIds: ['drawings/post-ducks'], body: WORDS, authorId: 'ada' }
    const { post } = putPostOnMap(backend.data, 'sunset', { lat: latitude, lng: longitude }, content)
    const findCard = (page: Page) => page.getByRole('region', { name: 'Selected' })

    const strangersPage = await openSecondPage({ as: 'mila', ...IN_TOWN })
    await strangersPage.goto(POST_ON_MAP)
    await expect(findCard(strangersPage)).toContainText(WORDS)

    await openApp(POST_ON_MAP)
    await findCard(page).getByRole('button', { name: WORDS }).click()
    await page.getByRole('button', { name: 'Who can see your post? Everyone' }).click()
    await page.getByRole('button', { name: 'Friends', exact: true }).click()
    await expect(page.getByRole('button', { name: 'Who can see your post? Friends' })).toBeVisible()
    await expect.poll(() => post.visibility).toBe('FRIENDS')

    const getAnswers = readAnswers(strangersPage)
    const sayGone = () => awaitToast(strangersPage, 'this post is no longer available')
    const saidAtTap = sayGone()
    await findCard(strangersPage).getByRole('button', { name: WORDS }).click()
    await saidAtTap
    await expect(findCard(strangersPage)).toHaveCount(0)

    await strangersPage.goto('about:blank')
    const saidAtLink = sayGone()
    await strangersPage.goto(POST_ON_MAP)
    await saidAtLink
    await expect(strangersPage).not.toHaveURL(/mapObjId=sunset/)
    await strangersPage.getByRole('button', { name: 'List' }).click()
    await expect(strangersPage.getByRole('article').first()).toBeVisible()
    const answers = await getAnswers()
    expect(answers).toContain('"post":{')
    expect(answers).not.toContain(WORDS)
    await strangersPage.close()

    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const friendsPage = await openSecondPage({ as: 'bruno', ...IN_TOWN })
    await friendsPage.goto(POST_ON_MAP)
    await expect(findCard(friendsPage)).toContainText(WORDS)
  },
)
