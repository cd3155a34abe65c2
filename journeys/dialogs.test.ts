import type { Page } from '@playwright/test'
import { button } from './button'
import { expect, journey } from './journey'
import { agreeInBrowser } from './simulated'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })

/** Opens and closes the dialog, so that all of it has loaded when it opens again. */
async function openSignInOnce(page: Page) {
  await agreeInBrowser(page)
  await page.goto('/')
  await button(page, 'Sign in').click()
  await expect(dialog(page, 'Sign In')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

journey('a birthday can be typed, while the dialog below is hidden', async ({ page }) => {
  await page.goto('/')
  const question = page.getByRole('heading', { name: 'When is your birthday?', includeHidden: true })
  const field = page.getByRole('button', { name: 'Birthday' })
  await field.press('Enter')
  await expect(dialog(page, 'Birthday')).toBeVisible()
  await expect(question).toBeHidden()

  // The year comes first: the wheel starts at today's date, and offers no later day of this year.
  for (const [wheel, text] of [
    ['year', '1990'],
    ['month', 'mar'],
    ['day', '17'],
  ] as const) {
    const slider = page.getByRole('slider', { name: `Select a ${wheel}` })
    await slider.focus()
    // In one go, since after a pause the next key starts a new text.
    await Promise.all([...text].map((key) => page.keyboard.press(key)))
    await expect(slider).toHaveAttribute('aria-valuetext', new RegExp(text, 'i'))
  }
  await button(page, 'Done').press('Enter')
  await expect(question).toBeVisible()
  await expect(field).toHaveText('03/17/1990')
  await expect(field).toBeFocused()
})

journey('the app stays dim from one dialog of a sequence to the next', async ({ page }) => {
  await agreeInBrowser(page, '{"initialLaunchBirthday":"1990-05-04T00:00:00.000Z"}')
  await page.goto('/')
  await button(page, 'Sign up').click()
  await button(page, 'Accept').click()
  const ok = button(page, 'OK')
  await ok.hover()
  await expect(page.locator('[class*=dimming]')).toHaveCSS('opacity', '1')
  const darkness = page.evaluate(async () => {
    const dimming = document.querySelector('[class*=dimming]')!
    let least = 1
    while (!document.body.textContent!.includes('Sign Up With Google')) {
      await new Promise(requestAnimationFrame)
      least = Math.min(least, dimming.isConnected ? Number(getComputedStyle(dimming).opacity) : 0)
    }
    return least
  })
  await ok.click()
  expect(await darkness).toBeGreaterThan(0.9)
})

journey('a dialog that is closed while it is still opening moves back from where it is', async ({ page }) => {
  await openSignInOnce(page)

  const tops = await page.evaluate(async () => {
    const getDialog = () => document.querySelector('[role=dialog]')
    const hasCome = new Promise<void>((resolve) => {
      new MutationObserver(() => getDialog() && resolve()).observe(document.body, { childList: true })
    })
    const signIn = [...document.querySelectorAll('button')].find((it) => it.textContent === 'Sign in')!
    signIn.click()
    await hasCome
    /**
     * Where the dialog is after this share of its current movement. A busy browser draws too few frames to watch it.
     */
    const findTop = (share: number) => {
      const move = getDialog()!.parentElement!.getAnimations().at(-1)!
      move.currentTime = share * Number(move.effect!.getComputedTiming().duration)
      return Math.round(getDialog()!.getBoundingClientRect().top)
    }
    const opened = findTop(0.2)
    document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
    await null
    return { opened, closing: [0, 0.1, 0.2, 0.3, 0.4].map(findTop) }
  })
  expect(tops.closing[0]).toBe(tops.opened)
  expect(tops.closing).toEqual([...new Set(tops.closing)].toSorted((a, b) => a - b))
})

journey('a dialog does not jump when something in it gets the focus while it opens', async ({ page }) => {
  await openSignInOnce(page)

  const jump = await page.evaluate(async () => {
    const signIn = [...document.querySelectorAll('button')].find((it) => it.textContent === 'Sign in')!
    signIn.click()
    let opened: Element | null = null
    while (!opened) {
      await new Promise(requestAnimationFrame)
      opened = document.querySelector('[role=dialog]')
    }
    const before = opened.getBoundingClientRect().top
    opened.querySelector('button')!.focus()
    return before - opened.getBoundingClientRect().top
  })
  expect(jump).toBe(0)
})
