import { expect, IN_GRIMHOLLOW, journey } from './journey'

journey(
  'a long list loads as it is scrolled, and mounts only what is near the view',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp, isInGrimhollow }) => {
    backend.data.chat.channels = Array.from({ length: 220 }, (_, place) => ({
      id: `c${place}`,
      name: `Conversation ${place}`,
      photoId: null,
      memberIds: ['ada', 'bruno', 'greta'],
      isGroup: true,
    }))
    await openApp('/messages')
    const [first, last] = ['Conversation 0', 'Conversation 219'].map((name) =>
      page.getByText(name, { exact: true }),
    )
    await expect(first!).toBeVisible()
    await page.mouse.move(200, 400)
    await expect(async () => {
      await page.mouse.wheel(0, 9000)
      await expect(last!).toBeInViewport({ timeout: 100 })
    }).toPass()
    await expect(first!).toHaveCount(0)
    // The others don't even have an empty box each.
    const countBoxes = () =>
      last!.evaluate(
        (name) => name.closest('[data-test-name]')!.parentElement!.parentElement!.children.length,
      )
    expect(await countBoxes()).toBeLessThan(150)

    // While the page is hidden, its elements have no size. Inside the game, there are no other tabs.
    if (isInGrimhollow) return
    await page.locator('a[href="/clubs"]').click()
    await expect(page.getByRole('button', { name: 'Night Owls' })).toBeVisible()
    await page.locator('a[href="/messages"]').click()
    await expect(last!).toBeInViewport()

    await page.mouse.move(200, 400)
    await page.mouse.wheel(0, -99_000)
    await expect(first!).toBeInViewport()

    // Somebody presses "End" and then "Tab": the next row gets the focus just before it would be emptied.
    const next = page.getByRole('button', { name: /^Conversation 9\b/ })
    await next.evaluate(async (button) => {
      document.querySelector('[data-gap]')!.parentElement!.parentElement!.scrollTop += 4000
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame)
      button.focus()
    })
    await page.waitForTimeout(500)
    await expect(next).toBeFocused()
  },
)
