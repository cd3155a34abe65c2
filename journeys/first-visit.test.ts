import { expect, journey } from './journey'

journey('a first visit shows the product’s name', async ({ page }) => {
  await page.goto('/')
  await expect(page.getByRole('heading', { name: 'Quillmar' })).toBeVisible()
})
