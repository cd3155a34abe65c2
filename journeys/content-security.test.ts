import { expect, journey } from './journey'

journey.use({ expectedErrors: [[/Content Security Policy/], { scope: 'test' }] })

journey('the page reads pictures from other sites, but runs none of their scripts', async ({ page }) => {
  await page.route('https://elsewhere.example/**', (route) =>
    route.fulfill({
      headers: { 'Access-Control-Allow-Origin': '*', 'Content-Type': 'text/javascript' },
      body: 'window.isForeign = true',
    }),
  )
  await page.goto('/')
  const [isRead, isRun] = await page.evaluate(async () => {
    const { ok } = await fetch('https://elsewhere.example/cat.png')
    const script = document.createElement('script')
    script.src = 'https://elsewhere.example/cat.js'
    const isRun = new Promise((resolve) => {
      script.onload = () => resolve(true)
      script.onerror = () => resolve(false)
    })
    document.head.append(script)
    return [ok, await isRun]
  })
  expect([isRead, isRun]).toEqual([true, false])
})

journey('the page sends no form to another site', async ({ page }) => {
  await page.goto('/')
  const refusal = await page.evaluate(() => {
    const form = document.createElement('form')
    form.action = 'https://elsewhere.example/'
    document.body.append(form)
    return new Promise((resolve) => {
      document.addEventListener('securitypolicyviolation', (event) => resolve(event.effectiveDirective))
      form.submit()
    })
  })
  expect(refusal).toBe('form-action')
})
