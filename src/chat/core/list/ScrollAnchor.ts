/** How near to the end somebody has to be to follow new messages, in pixels. */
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
 * Keeps what a person is reading in place while messages around it are added, removed or resized. Not every WebKit has
 * scroll anchoring, and a list that is still moving after a flick may stop or jump when its scroll position is set. So
 * until it rests, the content is lifted instead, which looks the same and disturbs nothing. Lists that don't follow
 * their end use `ui/lists/useScrollAnchor`.
 */
export class ScrollAnchor {
  /** Whether the list ends with the newest message. Only then is its end followed. */
  hasNewest = true
  /** How far the person was from the list's end when that was last measured, in pixels. */
  private distance = 0
  private isTouched = false
  private isRolling = false
  private restTimer: ReturnType<typeof setTimeout> | undefined
  private anchors: Anchor[] = []
  private height: number
  /** How far above its real position the content is drawn, in pixels. */
  private lift = 0
  /** The scroll position when that was last measured. */
  private position = 0
  private readonly observer = new ResizeObserver(() => this.keep())
  private readonly listeners = new AbortController()

  /**
   * `viewport` scrolls its only child, `content`, which contains the `list` of messages. `onMove` is told whether the
   * person is at the end.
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

  /** To be called after a change to the list, before it is painted. Rows that grow later are noticed without a call. */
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
      // If the content has become too short, the browser has already scrolled part of the way.
      const made = hasScrolled ? 0 : this.position - this.viewport.scrollTop
      // When a keyboard makes the view shorter, it is the rows at the top that disappear, not those at the bottom.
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
    // Makes up for changes since the last frame first: they moved the rows, too, and that was not the person.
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

  /** Whether somebody has scrolled since then. The browser itself scrolls only if too little is left below. */
  private hasScrolled() {
    return Math.abs(this.viewport.scrollTop - Math.min(this.position, this.end)) >= 1
  }

  private restSoon() {
    clearTimeout(this.restTimer)
    this.restTimer = setTimeout(() => this.rest(), REST_MS)
  }

  private rest() {
    if (this.isTouched) return
    // Takes account of what has grown since the last frame.
    this.keep()
    this.isRolling = false
    const { isAtEnd, distance } = this
    if (this.lift) {
      const position = this.viewport.scrollTop + this.lift
      this.lift = 0
      this.content.style.translate = ''
      this.scrollTo(position)
    }
    // Somebody who was at the end now follows what has arrived below.
    if (isAtEnd && this.hasNewest && this.end - this.viewport.scrollTop > distance + 1) this.scrollToEnd()
  }

  /** When a message no longer counts as new, it gets another row. */
  private findAgain(row: Element): Element | null {
    if (this.list.contains(row)) return row
    const id = row.getAttribute('data-message-element-id')!
    return this.list.querySelector(`[data-message-element-id="${CSS.escape(id)}"]`)
  }

  private getTop(row: Element) {
    return row.getBoundingClientRect().top - this.content.getBoundingClientRect().top
  }

  /** The person is taken to be reading the row in the middle of the view. Its neighbours stand in if it is deleted. */
  private remember() {
    const { end } = this
    // An iPhone scrolls a little too far and bounces back.
    this.position = Math.min(this.viewport.scrollTop, end)
    const { top, bottom, height } = this.viewport.getBoundingClientRect()
    // Measured as drawn, because only some browsers include the lift in `end`.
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
