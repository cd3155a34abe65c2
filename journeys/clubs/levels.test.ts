import type { Page } from '@playwright/test'
import { button } from '../button'
import { expect, journey } from '../journey'

const openSettings = async (page: Page) => {
  await button(page, 'Riverside Raiders').getByText('Riverside Raiders').click()
  await button(page, 'Notifications').click()
}

journey(
  'a group and a channel stay muted for somebody who leaves right after the last tap',
  async ({ page, openApp }) => {
    const mute = (name: string) => page.getByRole('switch', { name: `Mute ${name}` })
    await openApp('/clubs?clubId=riverside-raiders')
    await openSettings(page)
    await button(page, 'Text channels').click()
    await button(page, 'Raids').click()
    await button(page, 'Nothing').click()
    await mute('Raids').click()
    await button(page, 'Back').click()
    await button(page, 'General').click()
    await expect(mute('General')).not.toBeChecked()
    await button(page, 'Back').click()
    await button(page, 'Back').click()
    await button(page, 'Nothing').click()
    await mute('Riverside Raiders').click()
    await page.reload()

    await openSettings(page)
    await expect(mute('Riverside Raiders')).toBeChecked()
    await expect(button(page, 'Text channels')).toHaveCount(0)
    await mute('Riverside Raiders').click()
    await expect(button(page, 'Nothing')).toHaveAttribute('aria-pressed', 'true')
    await button(page, 'Text channels').click()
    await button(page, 'Raids').click()
    await expect(mute('Raids')).toBeChecked()
    await mute('Raids').click()
    await expect(button(page, 'Nothing')).toHaveAttribute('aria-pressed', 'true')
    await expect(button(page, 'Group Default (Nothing)')).toBeVisible()
  },
)
