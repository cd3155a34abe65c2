import { getDmChannelPath } from '../getDmChannelPath'
import { expect, journey } from '../journey'

journey(
  'a shared post leads to the map, and going back leads to the conversation',
  async ({ page, backend, openApp }) => {
    const { messageId } = backend.data.messages
      .get('odds-and-ends')
      .find(({ metadata }) => Object(metadata.mapObjectSnapshot).mapObjectType === 'POST')!
    await openApp(`${getDmChannelPath('odds-and-ends')}?messageId=${messageId}`)
    const post = page
      .getByRole('log')
      .getByRole('button', { name: /Does anybody know who waters the plants/ })
    await post.click()
    await expect(page.getByRole('region', { name: 'Selected' })).toContainText('who waters the plants')
    await page.goBack()
    await expect(post).toBeInViewport()
  },
)
