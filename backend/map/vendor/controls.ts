export const ControlPosition = {
  TOP_LEFT: 1,
  TOP_CENTER: 2,
  TOP_RIGHT: 3,
  LEFT_CENTER: 4,
  LEFT_TOP: 5,
  LEFT_BOTTOM: 6,
  RIGHT_TOP: 7,
  RIGHT_CENTER: 8,
  RIGHT_BOTTOM: 9,
  BOTTOM_LEFT: 10,
  BOTTOM_CENTER: 11,
  BOTTOM_RIGHT: 12,
}

/** Where the controls of each position stand. Those at the bottom leave room for the logo and the terms. */
const PLACES: Record<keyof typeof ControlPosition, string> = {
  TOP_LEFT: 'top:0;left:0',
  TOP_CENTER: 'top:0;left:50%;translate:-50%',
  TOP_RIGHT: 'top:0;right:0',
  LEFT_CENTER: 'top:50%;left:0;translate:0 -50%',
  LEFT_TOP: 'top:0;left:0',
  LEFT_BOTTOM: 'bottom:24px;left:0',
  RIGHT_TOP: 'top:0;right:0',
  RIGHT_CENTER: 'top:50%;right:0;translate:0 -50%',
  RIGHT_BOTTOM: 'bottom:24px;right:0',
  BOTTOM_LEFT: 'bottom:0;left:0',
  BOTTOM_CENTER: 'bottom:0;left:50%;translate:-50%',
  BOTTOM_RIGHT: 'bottom:0;right:0',
}

export function addElement(parent: Element, style: string): HTMLElement {
  const element = document.createElement('div')
  element.style.cssText = style
  parent.append(element)
  return element
}

/** The controls at one position, as the list that the vendor gives for them. The map can be tapped next to them. */
class ControlList {
  private readonly elements: HTMLElement[] = []

  constructor(private readonly place: HTMLElement) {}

  getArray = () => this.elements
  push(element: HTMLElement) {
    addElement(this.place, 'display:contents;pointer-events:auto').append(element)
    return this.elements.push(element)
  }
  removeAt(index: number) {
    const [element] = this.elements.splice(index, 1)
    element?.parentElement?.remove()
    return element
  }
}

/** A list for each position, by its number. */
export const createControls = (frame: Element): Record<number, ControlList> =>
  Object.fromEntries(
    Object.entries(PLACES).map(([name, style]) => {
      const place = addElement(
        frame,
        `position:absolute;z-index:1000;display:flex;flex-direction:column;pointer-events:none;${style}`,
      )
      return [ControlPosition[name as keyof typeof PLACES], new ControlList(place)]
    }),
  )
