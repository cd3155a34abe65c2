import { act, render } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'

const commands: unknown[][] = []
const close = vi.fn()
const onDidDismiss = vi.fn()
const showErrorToast = vi.fn()
const ADA = { userId: 'ada', userEmail: 'ada@quillmar.example', userName: 'ada' }

/** Stands in for the vendor's script, since the test DOM runs none. */
let answerScript: (script: HTMLScriptElement) => void

const load = (script: HTMLScriptElement) => {
  window.Helpshift = (...command) => {
    const { domain, language, userId } = window.helpshiftConfig ?? {}
    const read =
      command[0] === 'init' ? [domain, language] : command[0] === 'updateHelpshiftConfig' ? [userId] : []
    commands.push([...command, ...read])
  }
  script.onload?.(new Event('load'))
}

beforeEach(() => {
  vi.resetModules()
  vi.useFakeTimers()
  commands.length = 0
  close.mockReset()
  onDidDismiss.mockReset()
  showErrorToast.mockReset()
  answerScript = load
  const append = document.head.append.bind(document.head)
  vi.spyOn(document.head, 'append').mockImplementation((...nodes) => {
    if (nodes[0] instanceof HTMLScriptElement) answerScript(nodes[0])
    else append(...nodes)
  })
  return () => vi.useRealTimers()
})

/** Draws the chat, and returns the function that opens or closes it. */
async function start() {
  const { default: HelpshiftChat } = await import('./HelpshiftChat')
  const { ToastContext } = await import('@/ui/toasts/ToastContext')
  const draw = (isOpen: boolean) => (
    <ToastContext value={{ showErrorToast } as never}>
      <HelpshiftChat isOpen={isOpen} close={close} onDidDismiss={onDidDismiss} helpshiftProps={ADA} />
    </ToastContext>
  )
  const { rerender } = render(draw(false))
  return (isOpen: boolean) => act(async () => rerender(draw(isOpen)))
}
const wait = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

it('tells the help desk which app it is and who is writing, opens the chat, and notices when the person closes it', async () => {
  document.documentElement.lang = 'zh-TW'
  const setOpen = await start()
  await setOpen(true)
  await wait(199)
  expect(commands).toEqual([['init', 'quillmar', 'zh-Hant'], ['hide'], ['updateHelpshiftConfig', 'ada']])
  await wait(1)
  expect(commands.slice(3)).toEqual([
    ['show'],
    ['open'],
    ['addEventListener', 'widgetToggle', expect.any(Function)],
  ])

  const [, , listener] = commands.at(-1) as [string, string, (event: { visible: boolean }) => void]
  listener({ visible: true })
  expect(close).not.toHaveBeenCalled()
  listener({ visible: false })
  expect(close).toHaveBeenCalledOnce()
  expect(onDidDismiss).not.toHaveBeenCalled()
  await setOpen(false)
  expect(onDidDismiss).toHaveBeenCalledOnce()
  expect(commands.slice(6)).toEqual([['removeEventListener', 'widgetToggle', listener], ['close'], ['hide']])
})

it.each([
  ['at once', load],
  ['before its script has loaded', (script: HTMLScriptElement) => void setTimeout(load, 500, script)],
])('stays closed when the person goes back %s', async (_, answer) => {
  answerScript = answer
  const setOpen = await start()
  await setOpen(true)
  await wait(100)
  await setOpen(false)
  await wait(1000)
  expect(commands).not.toContainEqual(['open'])
  expect(commands.at(-1)).toEqual(['hide'])
})

const refuse = (script: HTMLScriptElement) => {
  window.Helpshift = (command) => {
    if (command === 'init') throw new Error('Whose app is this?')
  }
  script.onload?.(new Event('load'))
}

it.each([
  ['does not come', (script: HTMLScriptElement) => script.onerror?.(new Event('error'))],
  ['does not know the app', refuse],
])('says so when the chat %s, and tries again at the next tap', async (_, fail) => {
  vi.spyOn(console, 'error').mockReturnValue()
  answerScript = fail
  const setOpen = await start()
  await setOpen(true)
  await wait(500)
  expect(showErrorToast).toHaveBeenCalledExactlyOnceWith('Sorry, something went wrong. Please try again.')
  expect(close).toHaveBeenCalledOnce()

  await setOpen(false)
  answerScript = load
  await setOpen(true)
  await wait(200)
  expect(commands).toContainEqual(['open'])
})
