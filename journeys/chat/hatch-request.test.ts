import { button } from '../button'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, journey } from '../journey'

journey.use({ expectedErrors: [/404/] })

journey(
  'somebody accepts a request directly in the chat, and the other person gets the link',
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.control.changePerson('greta', { isSuperAdmin: true })
    const path = getDmChannelPath('odds-and-ends')
    const other = await openSecondPage({ as: 'greta' })
    await other.goto(path)
    await expect(other.getByText('My clock is two hours ahead')).toBeVisible()
    await openApp(path)
    await expect(page.getByText('My clock is two hours ahead')).toBeVisible()

    await page.getByText('a Hatch-a-Kiplet request.').last().scrollIntoViewIfNeeded()
    await button(page, 'Accept').click()
    await expect(button(page, 'Accepted').last()).toBeVisible()
    await expect(other.getByText('a Hatch-a-Kiplet link for Pip.')).toBeVisible()
    await expect(other.getByRole('link', { name: 'Hatch a Kiplet' }).last()).toBeVisible()
  },
)
