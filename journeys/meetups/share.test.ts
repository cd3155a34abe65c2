import { findBarriers } from '../findBarriers'
import { expect, journey } from '../journey'

journey(
  'looks through all who come to a meetup, copies its link and shares it',
  async ({ page, context, backend, openApp }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write'])
    await openApp()
    const picnic = page.locator('[data-test-name="Sunday picnic"]')
    const button = (name: string) => page.getByRole('button', { name, exact: true })

    await picnic.getByRole('button', { name: '119 Going' }).click()
    await expect(page.getByText('Amina Adeyemi')).toBeVisible()
    await page.mouse.move(200, 500)
    await expect(async () => {
      await page.mouse.wheel(0, 3000)
      await expect(page.getByText('@maya-hoang')).toBeInViewport({ timeout: 100 })
    }).toPass()
    await page.getByPlaceholder('Search').fill('Hoang')
    await expect(page.getByText('Amina Hoang')).toBeInViewport()
    await expect(page.getByText('Host', { exact: true })).toHaveCount(0)
    expect(await findBarriers(page)).toEqual([])
    await button('Back').click()

    await picnic.getByRole('button', { name: 'More options' }).click()
    await button('Share').click()
    await button('Copy Link').click()
    await expect(page.getByText('COPIED')).toBeVisible()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/\/e\/sunday-picnic$/)

    await page.getByText('Sunday walkers', { exact: true }).click()
    await expect(page.getByText('Sunday walkers selected')).toBeVisible()
    expect(await findBarriers(page)).toEqual([])
    await button('Send').click()
    await expect(page).toHaveURL('/messages/channel/sunday-walkers')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    expect(backend.control.getReceived('ShareEventMutation')).toHaveLength(1)
  },
)
