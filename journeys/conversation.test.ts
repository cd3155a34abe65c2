import { button } from './button'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

journey(
  'two people write to each other',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, openSecondPage }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    const other = await openSecondPage({ as: 'bruno' })
    await other.goto(getDmChannelPath('ada-bruno'))
    await openApp('/messages')
    await button(page, /Bruno Okafor/).click()

    const write = async (writer: typeof page, name: string, text: string) => {
      await writer.getByRole('textbox', { name: `Message ${name}` }).fill(text)
      await button(writer, 'Send').click()
    }
    await write(page, 'Bruno Okafor', 'Shall we go?')
    await expect(other.getByText('Shall we go?')).toBeVisible()
    await write(other, 'Ada Fernsby', 'In a minute')
    await expect(page.getByText('In a minute')).toBeVisible()
  },
)
