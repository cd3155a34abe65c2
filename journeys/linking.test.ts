import type { Page } from '@playwright/test'
import { button } from './button'
import { expect, journey } from './journey'

/** Chooses an account at Discord and comes back with a code in the address. */
async function comeFromDiscord(page: Page, account: string) {
  await page.goto('/discord/authorize')
  await page.getByText(account).click()
  await expect(page).toHaveURL(/\/oauth\/discord\?code=/)
}

async function signIn(page: Page, name: string) {
  await button(page, 'Sign in').click()
  await page.getByText('Sign In With Google').click()
  await page.getByText(name).click()
  await expect(page.getByRole('heading', { name })).toBeVisible()
}

journey(
  'somebody who comes from Discord signs in, switches accounts, links, and removes the link',
  async ({ page, backend }) => {
    backend.control.changePerson('ada', { discordUser: null })
    await comeFromDiscord(page, 'Lantern Fox')
    const address = page.url()
    await signIn(page, 'Bruno Okafor')
    await button(page, 'Switch accounts').click()
    await expect(button(page, 'Sign in')).toBeVisible()
    expect(page.url()).toBe(address)

    await signIn(page, 'Ada Fernsby')
    expect(page.url()).toBe(address)
    await button(page, 'Yes').click()
    await expect(page.getByRole('heading', { name: 'Lantern Fox' })).toBeVisible()
    await button(page, 'Yes').click()
    await expect(page.getByText('Successfully linked')).toBeVisible()
    expect(backend.data.connections.get('ada').discordUser?.discordUserName).toBe('lantern.fox')
    expect(backend.control.getReceived('checkSession_Query'), 'the app was started').toEqual([])

    await page.goto('/user/settings')
    await button(page, 'Connections').click()
    await expect(page.getByText('lantern.fox')).toBeVisible()
    await button(page, 'Remove, Discord').click()
    await button(page.getByRole('dialog'), 'Remove').click()
    await expect(page.getByText("You haven't linked any accounts.")).toBeVisible()
  },
)

journey('an account that somebody else has linked stays theirs', async ({ page, signIn }) => {
  await signIn('cleo')
  await comeFromDiscord(page, 'Bruno O.')
  await button(page, 'Yes').click()
  await expect(page.getByText('Remove the existing connection')).toBeVisible()
})

journey('an address that belongs to no service says so', async ({ page }) => {
  await page.goto('/oauth/anything')
  await expect(page.getByRole('heading', { name: "This page isn't available" })).toBeVisible()
  await expect(page).toHaveURL('/oauth/404')
})
