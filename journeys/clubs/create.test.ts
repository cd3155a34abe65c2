import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expect, journey } from '../journey'
import { IN_TOWN } from '../meetups/IN_TOWN'
import { openOnPhone, phoneOf } from '../simulated'
import { untilDrawn } from '../untilDrawn'

journey.use({ ...IN_TOWN, viewport: { width: 320, height: 568 } })

const DOT = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

journey(
  'somebody creates a group, invites nobody, renames it while others look on, and deletes it',
  async ({ page, openApp, openSecondPage, backend }) => {
    journey.slow()
    await openApp('/clubs?clubId=market-marathon')
    const tap = (name: string | RegExp) => button(page, name).click()
    await tap('Create Group')
    // The button looks disabled, but says what is missing. A `click` would wait until it is enabled.
    await button(page, 'Create').hover()
    await page.mouse.down()
    await page.mouse.up()
    await expect(page.getByText('Please choose a name')).toBeVisible()
    const chooser = page.waitForEvent('filechooser')
    await tap('Upload photo')
    await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: DOT })
    await page.getByRole('textbox', { name: 'GROUP NAME' }).fill('Lunch break')
    await tap(/^HOME BASE/)
    await button(page, /your location/i).waitFor()
    await expect(async () => {
      await page
        .getByRole('region', { name: 'Map' })
        .last()
        .click({ position: { x: 150, y: 100 } })
      await expect(button(page, 'Save')).toBeEnabled({ timeout: 500 })
    }).toPass()
    await tap('Save')
    await tap(/^GAME/)
    await tap(/Grimhollow/)
    await page.getByText('Private group').click()
    await tap('Create')

    // The invitations stay open until somebody really wants to skip them.
    const question = page.getByRole('dialog', { name: 'Skip?' })
    await expect(button(page, 'Skip')).toBeVisible()
    await page.keyboard.press('Escape')
    await question.getByRole('button', { name: 'Return to invite' }).click()
    await expect(question).toHaveCount(0)
    await tap('Skip')
    await question.getByRole('button', { name: 'Skip' }).click()
    await tap('I UNDERSTAND AND AGREE')
    const club = backend.data.clubs.at(-1)!
    await expect(page).toHaveURL(`/clubs?clubId=${club.id}`)
    const inWheel = page.locator(`[data-club-id="${club.id}"]`)
    await expect(inWheel).toHaveAttribute('aria-current', 'true')
    await expect(inWheel.locator(`img[src*="${club.photoId}"]`)).toBeAttached()

    club.memberIds.push('bruno')
    const member = await openSecondPage()
    await openOnPhone(member, 'ios', phoneOf(backend, 'bruno'), `/clubs?clubId=${club.id}`)
    await button(member, 'I UNDERSTAND AND AGREE').click()
    await expect(member.getByText('Lunch break').last()).toBeVisible()
    await expectSubscribed(backend, 'bruno', `club-${club.id}`)

    await page.getByRole('button', { name: 'Lunch break' }).last().click()
    await tap('Settings')
    await page.getByRole('textbox', { name: 'GROUP NAME' }).fill('Tea break')
    await untilDrawn(page)
    await page.keyboard.press('Escape')
    await button(page, 'Cancel').click()
    await tap('Save')
    await expect(member.getByText('Tea break').last()).toBeVisible()

    await tap('Settings')
    await tap('DELETE GROUP')
    await tap('Delete')
    await expect(inWheel).toHaveCount(0)
    await expect(page).toHaveURL('/clubs?clubId=beacon-lighters')
    expect(backend.data.clubs).not.toContain(club)
  },
)
