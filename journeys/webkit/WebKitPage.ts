import { expect } from '@playwright/test'
import { sendCommand } from './sendCommand'

const PATIENCE = { timeout: 30_000 }

/** Finds what has this text, name or placeholder. Texts in buttons let taps through, so it finds the button itself. */
function toXPath(text: string) {
  const says = `normalize-space(text())="${text}" or @aria-label="${text}" or @placeholder="${text}"`
  const found = `//*[not(ancestor-or-self::*[@inert]) and (${says})]`
  return `(${found}/ancestor::button | ${found})[1]`
}

/**
 * Runs in the page. Waits for frames instead of a time: on a busy machine, something that slides in may pause for a
 * moment.
 */
async function readPlaceAtRest(element: Element) {
  const { x, y } = element.getBoundingClientRect()
  for (let frame = 0; frame < 4; frame++) await new Promise(requestAnimationFrame)
  const later = element.getBoundingClientRect()
  return later.x === x && later.y === y ? { x, y } : null
}

/** Runs in the page. */
async function moveFinger(x: number, y: number, across: number, down: number, restMs: number) {
  const target = document.elementFromPoint(x, y)!
  for (let step = 0; step <= 9; step++) {
    const [clientX, clientY] = [x + (across * step) / 9, y + (down * step) / 9]
    const point = { target, clientX, clientY, screenX: clientX, screenY: clientY }
    const type = step === 0 ? 'touchstart' : step === 9 ? 'touchend' : 'touchmove'
    const event = new TouchEvent(type, { bubbles: true, cancelable: true })
    // Touch objects can't be created here, nor assigned to an event.
    const touches = { value: step === 9 ? [] : [point] }
    target.dispatchEvent(Object.defineProperties(event, { touches, changedTouches: { value: [point] } }))
    if (step === 0) await new Promise((resolve) => window.setTimeout(resolve, restMs))
    await new Promise(requestAnimationFrame)
  }
}

/** A phone-sized page in WebKit, the engine of iPhones. `session` is the driver's address for it. */
export class WebKitPage {
  constructor(
    private readonly session: string,
    private readonly origin: string,
  ) {}

  private readonly send = (method: string, path: string, body?: object) =>
    sendCommand(method, this.session + path, body)

  goto = (path: string): Promise<void> => this.send('POST', '/url', { url: this.origin + path })

  goBack = (): Promise<void> => this.send('POST', '/back', {})

  /** Works even if the site can't be reached. */
  readAddress = (): Promise<string> => this.send('GET', '/url')

  screenshot = async (): Promise<Buffer> => Buffer.from(await this.send('GET', '/screenshot'), 'base64')

  /** Runs a function in the page, where it can't use anything around it here. */
  evaluate = <Result, Args extends unknown[]>(
    run: (...args: Args) => Result,
    ...args: Args
  ): Promise<Awaited<Result>> =>
    this.send('POST', '/execute/sync', { script: `return (${run}).apply(null, arguments)`, args })

  private isVisible = (text: string): Promise<boolean> =>
    this.evaluate((xpath) => {
      const { singleNodeValue } = document.evaluate(xpath, document, null, 9)
      return (
        singleNodeValue instanceof Element && singleNodeValue.checkVisibility({ visibilityProperty: true })
      )
    }, toXPath(text))

  expectVisible = (text: string): Promise<void> =>
    expect.poll(() => this.isVisible(text), PATIENCE).toBe(true)

  expectHidden = (text: string): Promise<void> =>
    expect.poll(() => this.isVisible(text), PATIENCE).toBe(false)

  /** Fails if the element is missing or still moving. */
  private async findAtRest(text: string) {
    const found = await this.send('POST', '/element', { using: 'xpath', value: toXPath(text) })
    const place = await this.evaluate(readPlaceAtRest, found)
    if (!place) throw new Error(`"${text}" still moves`)
    return { element: `/element/${Object.values(found)[0]}`, place }
  }

  /** Taps as a person does: not while the element is moving, nor through something that covers it. */
  tap = (text: string): Promise<void> =>
    expect(async () => {
      const { element } = await this.findAtRest(text)
      await this.send('POST', `${element}/click`, {})
    }).toPass(PATIENCE)

  /** Writes with the keyboard where the focus is. */
  async type(text: string): Promise<void> {
    const actions = [...text].flatMap((value) => [
      { type: 'keyDown', value },
      { type: 'keyUp', value },
    ])
    await this.send('POST', '/actions', { actions: [{ type: 'key', id: 'keyboard', actions }] })
  }

  /**
   * Scrolls whatever is in the middle of the screen, by pixels. What the driver's own wheel scrolls sometimes moves
   * back.
   */
  scroll = (distance: number): Promise<void> =>
    this.evaluate((distance) => {
      let view = document.elementFromPoint(innerWidth / 2, innerHeight / 2)
      while (view && !/auto|scroll/.test(getComputedStyle(view).overflowY)) view = view.parentElement
      view!.scrollBy(0, distance)
    }, distance)

  /**
   * Puts a finger on an element, moves it by some pixels and lifts it. To drag the element, the finger has to rest
   * there first. The driver itself has no fingers.
   */
  swipe = (text: string, across: number, down: number, restMs = 0): Promise<void> =>
    expect(async () => {
      const { x, y } = (await this.findAtRest(text)).place
      await this.evaluate(moveFinger, x + 5, y + 5, across, down, restMs)
    }).toPass(PATIENCE)
}
