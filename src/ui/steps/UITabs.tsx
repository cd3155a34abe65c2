import {
  Children,
  isValidElement,
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useId,
  useImperativeHandle,
  useState,
} from 'react'
import { classNames } from '../classNames'
import { TestIds } from '../test-ids'
import { UIText } from '../text/UIText'
import { UITab, type UITabProps } from './UITab'
import styles from './UITabs.module.css'

export interface UITabsHandle {
  changeTab: (tabId: string) => void
}

interface Props {
  ref?: Ref<UITabsHandle>
  /** `UITab` elements. */
  children: ReactNode
  /** By default, the first tab. */
  initialTab?: string
  hideTabBarWhenSingle?: boolean
  tabBarClassName?: string
}

const isTab = (child: ReactNode): child is ReactElement<UITabProps> =>
  isValidElement(child) && child.type === UITab

/** The index of the tab that a key leads to; undefined for all other keys. */
const findWay = (key: string, index: number, count: number): number | undefined =>
  ({
    ArrowLeft: (index + count - 1) % count,
    ArrowRight: (index + 1) % count,
    Home: 0,
    End: count - 1,
  })[key]

/** Fills its place with one of several panels, under the tabs that switch between them. */
export function UITabs({ ref, children, initialTab, hideTabBarWhenSingle, tabBarClassName }: Props) {
  const id = useId()
  const tabs = Children.toArray(children)
    .filter(isTab)
    .map(({ props }) => props)
    .filter(({ isValid = true }) => isValid)
  const [currentTab, changeTab] = useState(initialTab ?? tabs[0]?.tabId)
  useImperativeHandle(ref, () => ({ changeTab }), [])
  if (!tabs.length) return null

  const selected = tabs.find(({ tabId }) => tabId === currentTab)
  const hasBar = tabs.length > 1 || !hideTabBarWhenSingle

  const moveByKey = (event: KeyboardEvent<HTMLElement>, index: number) => {
    const next = findWay(event.key, index, tabs.length)
    if (next === undefined) return
    event.preventDefault()
    const button = event.currentTarget.parentElement!.children[next] as HTMLElement
    button.focus()
    button.click()
  }

  return (
    <div className={styles.tabs}>
      <div
        role={hasBar ? 'tablist' : undefined}
        className={classNames(styles.bar, tabBarClassName)}
        data-test-id={TestIds.UiTabBarId}
      >
        {hasBar &&
          tabs.map(({ tabId, name, onClick, renderTabText }, index) => {
            const isSelected = tabId === currentTab
            return (
              <button
                key={tabId}
                type="button"
                role="tab"
                id={`${id}${tabId}`}
                aria-selected={isSelected}
                aria-controls={isSelected ? `${id}panel` : undefined}
                // The Tab key only stops at one of the tabs. The arrow keys lead to the others from there.
                tabIndex={isSelected || (!selected && index === 0) ? 0 : -1}
                className={classNames(styles.tab, isSelected && styles.selected)}
                data-attr-tab-id={tabId}
                onClick={() => {
                  onClick?.()
                  changeTab(tabId)
                }}
                onKeyDown={(event) => moveByKey(event, index)}
              >
                {renderTabText?.(isSelected) ?? (
                  <UIText variant="subtitle2" weight="bold" color={isSelected ? 'primary' : 'dark'}>
                    {name}
                  </UIText>
                )}
              </button>
            )
          })}
      </div>
      <div
        key={selected?.tabId}
        {...(hasBar && selected && { role: 'tabpanel', 'aria-labelledby': `${id}${selected.tabId}` })}
        id={`${id}panel`}
        className={styles.content}
      >
        {selected?.render ? selected.render(changeTab) : selected?.children}
      </div>
    </div>
  )
}
