import { act, render, screen } from '@testing-library/react'
import { startTransition, use, useRef, useState } from 'react'
import { afterEach, expect, it, vi } from 'vitest'
import { useScrollToComment } from './useScrollToComment'

let finishDrawing = () => {}
const drawing = new Promise<void>((resolve) => {
  finishDrawing = resolve
})

function NewComment() {
  use(drawing)
  return <p data-comment-id="new">Hello</p>
}

function List() {
  const list = useRef<HTMLDivElement>(null)
  const scrollToComment = useScrollToComment(list)
  const [isSent, setIsSent] = useState(false)
  const send = () => {
    startTransition(() => setIsSent(true))
    scrollToComment('new')
  }
  return (
    <div ref={list}>
      <button type="button" onClick={send} />
      {isSent && <NewComment />}
    </div>
  )
}

afterEach(() => void vi.useRealTimers())

it('a new comment comes into view, however long a slow phone takes to draw it', async () => {
  const scrollIntoView = vi.spyOn(Element.prototype, 'scrollIntoView')
  render(<List />)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await act(async () => screen.getByRole('button').click())
  vi.advanceTimersByTime(5000)
  await act(async () => finishDrawing())
  vi.useRealTimers()
  await vi.waitFor(() => expect(scrollIntoView.mock.contexts).toEqual([screen.getByText('Hello')]))
})
