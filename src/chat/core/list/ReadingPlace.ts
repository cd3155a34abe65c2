/** So near to the end, in pixels, somebody follows what comes. */
const END_PX = 70
/** How long after the last scrolling the list counts as at rest. */
const REST_MS = 150

const ROWS = '[data-message-element-id]'

/** A row and its distance from the content's top. */
interface Anchor {
  row: Element
  top: number
}

/**
 * Keeps what a person reads where it is, while messages come, go and grow around it. Not every WebKit anchors its
 * scrolling, and a list that rolls after a flick may stop or jump when its position is set. So until it rests, the
 * content is lifted instead, which looks the same and disturbs nothing. Lists that don't follow their end have
 * `ui/lists/useReadingPlace`.
 */
export class ReadingPlace {
  /** Whether the list ends with the newest message. Only then is its end followed. */
  hasNewest = true
  /** How far from the list's end somebody was when it was last looked at. */
  private distance = 0
  private isTouched = false
  private isRolling = false
  private restTimer: ReturnType<typeof setTimeout> | undefined
  private anchors: Anchor[] = []
  private height: number
  /** How much higher the content is drawn than it lies, in pixels. */
  private lift = 0
  /** Where the list was scrolled to when it was last looked at. */
  private position = 0
  private readonly observer = new ResizeObserver(() => this.keep())
  private readonly listeners = new AbortController()

  /**
   * `viewport` scrolls its one child, `content`. The messages stand in `list` in it. `onMove` hears whether the person is
   * at the end.
   */
  constructor(
    private readonly viewport: HTMLElement,
    private readonly content: HTMLElement,
    private readonly list: HTMLElement,
    private readonly onMove: (isAtEnd: boolean) => void,
  ) {
    this.height = viewport.clientHeight
    this.observer.observe(viewport)
    this.observer.observe(content)
    const options = { passive: true, signal: this.listeners.signal }
    const touch = () => {
      this.isTouched = true
    }
    const release = () => {
      this.isTouched = false
      this.restSoon()
    }
    viewport.addEventListener('scroll', () => this.follow(), options)
    viewport.addEventListener('touchstart', touch, options)
    viewport.addEventListener('touchend', release, options)
    viewport.addEventListener('touchcancel', release, options)
  }

  close(): void {
    this.observer.disconnect()
    this.listeners.abort()
    clearTimeout(this.restTimer)
  }

  /** For after a change of the list, before it is painted. What grows later is noticed here. */
  keep(): void {
    // Nothing of a hidden page has a size.
    if (!this.viewport.clientHeight) return
    const taller = this.viewport.clientHeight - this.height
    this.height += taller
    this.anchors = this.anchors.flatMap(({ row, top }) => {
      const present = this.findAgain(row)
      return present ? { row: present, top } : []
    })
    const [anchor] = this.anchors
    const moved = anchor ? this.getTop(anchor.row) - anchor.top : 0
    const hasScrolled = this.hasScrolled()
    if (this.isAtEnd && this.hasNewest && !this.isRolling && !hasScrolled) this.scrollToEnd()
    else {
      // Where the content got too short, the browser has made a part of the way.
      const made = hasScrolled ? 0 : this.position - this.viewport.scrollTop
      // A keyboard takes its room at the top.
      const left = moved + made - taller
      if (left) this.shift(left)
    }
    for (const known of this.anchors) known.top = this.getTop(known.row)
  }

  scrollToEnd(): void {
    this.scrollTo(this.viewport.scrollHeight)
  }

  /** Puts a message into the middle, where it stays while pictures around it load. */
  scrollToMessage(row: Element): void {
    const view = this.viewport.getBoundingClientRect()
    const { top, height } = row.getBoundingClientRect()
    this.scrollTo(this.viewport.scrollTop + top - view.top + (height - view.height) / 2)
  }

  private scrollTo(position: number) {
    this.viewport.scrollTop = position
    this.remember()
  }

  private shift(by: number) {
    if (!this.isRolling) return this.scrollTo(this.viewport.scrollTop + by)
    this.lift += by
    this.content.style.translate = `0 ${-this.lift}px`
  }

  private follow() {
    // Hidden pages are scrolled back to their place when they show.
    if (!this.viewport.clientHeight) return
    if (this.hasScrolled()) {
      this.isRolling = true
      this.restSoon()
    }
    // What has changed since the last frame moved the rows too, and that was not the person.
    this.keep()
    this.remember()
  }

  private get isAtEnd() {
    return this.distance <= END_PX
  }

  /** How far the list can be scrolled. */
  private get end() {
    return this.viewport.scrollHeight - this.viewport.clientHeight
  }

  /** Whether somebody has scrolled since. The browser itself moves only where there is not enough left below. */
  private hasScrolled() {
    return Math.abs(this.viewport.scrollTop - Math.min(this.position, this.end)) >= 1
  }

  private restSoon() {
    clearTimeout(this.restTimer)
    this.restTimer = setTimeout(() => this.rest(), REST_MS)
  }

  private rest() {
    if (this.isTouched) return
    // What has grown since the last frame is still to be reckoned with.
    this.keep()
    this.isRolling = false
    const { isAtEnd, distance } = this
    if (this.lift) {
      const position = this.viewport.scrollTop + this.lift
      this.lift = 0
      this.content.style.translate = ''
      this.scrollTo(position)
    }
    // What has come below somebody at the end is followed now.
    if (isAtEnd && this.hasNewest && this.end - this.viewport.scrollTop > distance + 1) this.scrollToEnd()
  }

  /** A message that no longer counts as new has another row. */
  private findAgain(row: Element): Element | null {
    if (this.list.contains(row)) return row
    const id = row.getAttribute('data-message-element-id')!
    return this.list.querySelector(`[data-message-element-id="${CSS.escape(id)}"]`)
  }

  private getTop(row: Element) {
    return row.getBoundingClientRect().top - this.content.getBoundingClientRect().top
  }

  /** The row in the middle of the view is the one that is read. Its neighbours stand in when it is deleted. */
  private remember() {
    const { end } = this
    // An iPhone scrolls a little further, and back by itself.
    this.position = Math.min(this.viewport.scrollTop, end)
    const { top, bottom, height } = this.viewport.getBoundingClientRect()
    // As it is drawn: only some browsers reckon with the lift in `end`.
    this.distance = Math.max(0, this.content.getBoundingClientRect().bottom - bottom)
    this.onMove(this.isAtEnd)
    const rows = this.list.querySelectorAll(ROWS)
    let [first, last] = [0, rows.length - 1]
    while (first < last) {
      const middle = (first + last) >> 1
      if (rows[middle]!.getBoundingClientRect().bottom < top + height / 2) first = middle + 1
      else last = middle
    }
    this.anchors = [rows[first], rows[first + 1], rows[first - 1]]
      .filter((row) => row !== undefined)
      .map((row) => ({ row, top: this.getTop(row) }))
  }
}
