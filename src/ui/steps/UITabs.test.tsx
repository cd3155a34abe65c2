import { render, screen } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import type { ComponentProps } from 'react'
import { expect, it, vi } from 'vitest'
import { TestIds } from '../test-ids'
import { UITab } from './UITab'
import { UITabs } from './UITabs'

const onClick = vi.fn()

const draw = (
  invalid: string[] = [],
  props: Omit<ComponentProps<typeof UITabs>, 'children'> = {},
  names = ['Going', 'Invited', 'Declined'],
) =>
  render(
    <UITabs {...props}>
      <p>No tab</p>
      {names.map((name) => (
        <UITab
          key={name}
          tabId={name}
          name={name}
          isValid={!invalid.includes(name)}
          onClick={() => onClick(name)}
        >
          People: {name}
        </UITab>
      ))}
      <UITab
        tabId="more"
        isValid={!invalid.includes('more')}
        renderTabText={(isSelected) => (isSelected ? 'More, open' : 'More')}
        render={(changeTab) => (
          <button type="button" onClick={() => changeTab('Declined')}>
            See who declined
          </button>
        )}
      />
    </UITabs>,
  )

const getTabs = () => screen.queryAllByRole('tab').map((tab) => tab.textContent)
const getSelected = () => screen.queryByRole('tab', { selected: true })?.getAttribute('data-attr-tab-id')
const getContent = () => screen.queryByRole('tabpanel')?.textContent

it('shows the first valid tab, then the one that is tapped or asked for', async () => {
  draw(['Going'])
  expect(getTabs()).toEqual(['Invited', 'Declined', 'More'])
  expect(screen.queryByText('No tab')).toBeNull()
  expect([getSelected(), getContent()]).toEqual(['Invited', 'People: Invited'])

  await userEvent.click(screen.getByRole('tab', { name: 'More' }))
  expect(getTabs()).toEqual(['Invited', 'Declined', 'More, open'])
  await userEvent.click(screen.getByText('See who declined'))
  expect([getSelected(), getContent()]).toEqual(['Declined', 'People: Declined'])
})

it('can be controlled with the arrow keys', async () => {
  draw()
  await userEvent.tab()
  for (const [key, tab] of [
    ['ArrowRight', 'Invited'],
    ['End', 'more'],
    ['ArrowRight', 'Going'],
    ['ArrowLeft', 'more'],
    ['Home', 'Going'],
  ] as const) {
    await userEvent.keyboard(`{${key}}`)
    expect([getSelected(), document.activeElement?.getAttribute('data-attr-tab-id')]).toEqual([tab, tab])
  }
  expect(onClick.mock.calls.flat()).toEqual(['Invited', 'Going', 'Going'])
})

it('shows nothing for a tab that is not there, until another is chosen', async () => {
  draw(['Invited'], { initialTab: 'Invited' })
  expect([getSelected(), getContent()]).toEqual([undefined, undefined])
  await userEvent.tab()
  await userEvent.keyboard('{Enter}')
  expect(getSelected()).toBe('Going')
})

it('leaves the bar empty above a single tab, and draws nothing without one', () => {
  const { container, unmount } = draw(['Going', 'Invited', 'more'], { hideTabBarWhenSingle: true })
  expect(container.querySelector(`[data-test-id=${TestIds.UiTabBarId}]`)?.childElementCount).toBe(0)
  expect(screen.getByText('People: Declined')).toBeTruthy()
  unmount()
  expect(draw(['more'], {}, []).container.innerHTML).toBe('')
})
