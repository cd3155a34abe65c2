import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

journey.use({ permissions: ['clipboard-read', 'clipboard-write'] })

journey(
  'people are invited to a group by name, and others by its link, which asks them to join',
  async ({ page, backend, openApp, openSecondPage }) => {
    await openApp('/clubs?clubId=riverside-raiders')
    const invite = page.getByRole('button', { name: 'Invite', exact: true })
    const pane = page.getByRole('dialog', { name: 'Invite People' })
    await invite.click()
    await pane.getByRole('checkbox', { name: 'Ivo Petrov' }).first().click()
    await pane.getByRole('button', { name: 'Invite', exact: true }).click()
    await expect(pane).toHaveCount(0)
    await invite.click()
    await expect(pane.getByRole('listitem').filter({ hasText: 'Ivo Petrov' })).toContainText('Invited')

    // It only says so for a moment, so the page itself looks for it in each frame.
    const isSaid = page.waitForFunction(() => document.body.textContent.includes('Copied!'))
    await pane.getByRole('button', { name: 'Copy link' }).click()
    await isSaid
    const link = new URL(await page.evaluate(() => navigator.clipboard.readText()))
    const phone = await openSecondPage()
    await openOnPhone(phone, 'ios', phoneOf(backend, 'greta'), '/messages')
    await expect(phone.getByRole('heading', { name: 'Messages' })).toBeVisible()
    await phone.evaluate(
      (deepLink) =>
        window.simulatedPhone!.emit('AppsFlyerPlugin.udl_callback', { status: 'FOUND', deepLink }),
      { deep_link_sub1: link.searchParams.get('deep_link_sub1')! },
    )
    const question = phone.getByRole('dialog', { name: 'Join Riverside Raiders?' })
    await question.getByRole('button', { name: 'Join' }).click()
    await expect(question).toHaveCount(0)
    await expect
      .poll(() => backend.data.clubs.find(({ id }) => id === 'riverside-raiders')!.memberIds)
      .toContain('greta')
  },
)
