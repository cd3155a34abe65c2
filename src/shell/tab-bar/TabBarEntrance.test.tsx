import { render, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ExitInvalidationProvider } from '@/core/navigation/tab-bar/ExitInvalidationProvider'
import { TabBarExit, TabBarExitRank } from '@/core/navigation/tab-bar/TabBarExit'
import { TabBarEntrance } from './TabBarEntrance'

/** Each page has a dock for the tab bar, and so does the app around them. */
const App = ({ inFront }: { inFront: string }) => (
  <ExitInvalidationProvider>
    <TabBarEntrance>
      <input />
    </TabBarEntrance>
    <section aria-label="root">
      <TabBarExit isActive rankWhenActive={TabBarExitRank.INACTIVE_ROOT} />
    </section>
    {['clubs', 'user'].map((page) => (
      <section key={page} aria-label={page}>
        <TabBarExit isActive={[page, 'both'].includes(inFront)} />
      </section>
    ))}
  </ExitInvalidationProvider>
)

it('moves the bar to the page in front, keeping its content and the focus', () => {
  const { rerender } = render(<App inFront="user" />)
  const bar = screen.getByRole('textbox')
  bar.focus()
  for (const [inFront, place] of [
    ['user', 'user'],
    ['clubs', 'clubs'],
    ['none', 'root'],
    ['both', 'clubs'],
  ] as const) {
    rerender(<App inFront={inFront} />)
    expect(screen.getByRole('region', { name: place }).contains(bar), inFront).toBe(true)
    expect(document.activeElement).toBe(bar)
  }
})
