import { expect, test, vi } from 'vitest'
import { ignoreSecondTaps } from './ignoreSecondTaps'

document.body.innerHTML = '<button><b>Open</b></button><label>Invite <input type="checkbox"></label>'
const heard: string[] = []
for (const element of document.querySelectorAll('b, button, label')) {
  element.addEventListener('click', () => heard.push(element.localName))
}
ignoreSecondTaps()

let now = 0
/** A click some milliseconds after the last one, and some pixels from the left edge. */
function press(selector: string, after: number, clientX = 100, pointerType = 'touch') {
  const element = document.querySelector(selector)!
  element.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, pointerType }))
  const click = new MouseEvent('click', { bubbles: true, cancelable: true, clientX, clientY: 100 })
  now += after
  Object.defineProperty(click, 'timeStamp', { value: now })
  element.dispatchEvent(click)
}

test.each<[string, second: Parameters<typeof press>, isHeard: boolean]>([
  ['does not reach what the first one has opened', ['label', 200, 110], false],
  ['counts on the same button', ['b', 200], true],
  ['counts elsewhere', ['label', 200, 150], true],
  ['counts when it comes later', ['label', 400], true],
  ['counts from a mouse', ['label', 200, 100, 'mouse'], true],
])('a second tap %s', (_, second, isHeard) => {
  const box = document.querySelector('input')!
  box.checked = false
  press('button', 1000)
  heard.length = 0
  press(...second)
  expect(heard.includes(second[0])).toBe(isHeard)
  expect(box.checked).toBe(isHeard && second[0] === 'label')
})

test('a third tap does not count either, until the finger has paused', () => {
  press('button', 1000)
  heard.length = 0
  press('label', 200)
  press('label', 200)
  expect(heard).toEqual([])
  press('label', 400)
  expect(heard).toContain('label')
})

test('a slow second tap does not reach a dialog that the first one has opened', () => {
  press('button', 1000)
  const dialog = document.createElement('div')
  dialog.innerHTML = '<i>Leave</i>'
  document.body.append(dialog)
  const leave = vi.fn()
  dialog.addEventListener('click', leave)
  press('i', 600)
  expect(leave).not.toHaveBeenCalled()
  press('i', 400)
  expect(leave).toHaveBeenCalledOnce()
})

test('after a tap on a busy button, only a later one reaches what follows, even if that is the same button', () => {
  const button = document.querySelector('button')!
  press('button', 1000)
  button.setAttribute('aria-busy', 'true')
  press('button', 600)
  button.removeAttribute('aria-busy')
  heard.length = 0
  press('button', 600)
  expect(heard).toEqual([])
  // Somebody who tries again after a failure may not pause first.
  press('button', 200)
  expect(heard).toEqual(['button'])
})
