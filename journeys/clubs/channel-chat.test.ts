import type { Backend } from '../../backend/createBackend'
import { sendOperation } from '../../backend/graphql/sendOperation'
import { button } from '../button'
import { expect, journey } from '../journey'
import { openOnPhone, phoneOf } from '../simulated'

const GROUP = 'riverside-raiders'
const CHANNEL = `${GROUP}-general`
const PATH = `/clubs/${GROUP}/${CHANNEL}`

/** Ada manages the group's channels. */
async function manage(backend: Backend, mutation: 'updateChannel' | 'deleteChannel', input: object) {
  const type = `${mutation[0]!.toUpperCase()}${mutation.slice(1)}Input!`
  const query = `mutation ($input: ${type}) { ${mutation}(input: $input) { __typename } }`
  const { errors } = await sendOperation(
    backend,
    query,
    { input: { channelId: CHANNEL, ...input } },
    { as: 'ada' },
  )
  expect(errors).toBeUndefined()
}

const isListening = (backend: Backend) => () =>
  backend.control.receivedFrames.some(({ frame }) =>
    frame.subscribe?.topics?.some(({ topicId }) => topicId === `club-${GROUP}`),
  )

journey('whoever calls everyone is asked first', async ({ page, openApp }) => {
  await openApp(PATH)
  const field = page.getByRole('textbox', { name: 'Send a message' })
  await expect(field).toHaveAttribute('contenteditable')
  await field.pressSequentially('Raid at six, @ev')
  await button(page, /everyone/).click()
  await page.keyboard.type('see #Ra')
  await button(page, 'Raids').click()
  await page.keyboard.press('Enter')
  await button(page, 'CANCEL').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await expect(field).toContainText('Raid at six, @everyone see #Raids')
  await button(page, 'Send').click()
  await button(page, 'SEND NOW').click()
  await expect(page.getByRole('log')).toContainText('Raid at six, @everyone see #Raids')
  await expect(field).toHaveText('')
})

journey('a mention is counted until it has been read', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), `/clubs?clubId=${GROUP}`)
  const channel = button(page, 'General')
  await expect(channel).toBeVisible()
  await expect.poll(isListening(backend)).toBe(true)
  backend.control.say('ada', CHANNEL, 'Are you coming, <@!bruno>?')
  const count = page.getByText('1', { exact: true })
  await expect(count).toBeVisible()
  await channel.click()
  await expect(page.getByRole('log')).toContainText('Are you coming')
  await button(page, 'Back').click()
  await expect(channel).toBeVisible()
  await expect(count).toHaveCount(0)
})

journey('who manages a channel renames it for all, and deletes it', async ({ page, backend, openApp }) => {
  await openApp(`/clubs?clubId=${GROUP}`)
  await button(page, 'General').click()
  await button(page, 'Settings').click()
  await button(page, 'Channel Settings').click()
  const name = page.getByRole('textbox', { name: 'CHANNEL NAME' })
  await name.fill('No good')
  await button(page, 'SAVE').click()
  await expect(page.getByRole('alert')).toContainText('must not contain spaces')
  await name.fill('Tavern')
  await button(page, 'SAVE').click()
  await expect(page.getByRole('heading', { name: '#Tavern' })).toBeVisible()
  await expect.poll(() => backend.control.getReceived('ReadMentionsMutation').length).toBe(1)

  await button(page, 'Settings').click()
  await button(page, 'Channel Settings').click()
  await button(page, 'DELETE CHANNEL').click()
  await button(page, 'DELETE CHANNEL').last().click()
  await expect(button(page, 'Raids')).toBeVisible()
  await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
  await expect(button(page, 'Tavern')).toHaveCount(0)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

journey('slow mode comes while somebody types, and their text stays', async ({ page, backend, openApp }) => {
  await openApp(PATH, { as: 'ada' })
  const field = page.getByRole('textbox', { name: 'Send a message' })
  await expect(field).toHaveAttribute('contenteditable')
  await field.pressSequentially('First')
  await manage(backend, 'updateChannel', { newName: 'General', isSlowModeEnabled: true, isReadOnly: false })
  await expect(page.getByText(/slow mode/i)).toBeVisible()
  await expect(field).toHaveText('First')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('log')).toContainText('First')
  await page.keyboard.type('Second')
  await page.keyboard.press('Enter')
  await expect(field).toHaveText('Second')
})

journey(
  'whoever reads a channel that is deleted is told, and led back',
  async ({ page, backend, openApp }) => {
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    await openApp(`/clubs?clubId=${GROUP}`, { as: 'bruno' })
    await button(page, 'General').click()
    await expect(page.getByRole('textbox', { name: 'Send a message' })).toBeVisible()
    await expect.poll(isListening(backend)).toBe(true)
    await expect.poll(() => backend.control.getReceived('ReadMentionsMutation').length).toBe(1)
    await manage(backend, 'deleteChannel', {})
    await expect(page.getByRole('dialog', { name: '#General is gone' })).toBeVisible()
    await button(page, 'OK').click()
    await expect(page).toHaveURL(`/clubs?clubId=${GROUP}`)
    await expect(button(page, 'General')).toHaveCount(0)
  },
)
