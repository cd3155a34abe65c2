import type { ReactNode } from 'react'

export interface UITabProps {
  tabId: string
  name?: string
  /** If false, the tab is left out. */
  isValid?: boolean
  /** Called on every tap, before the tab shows. */
  onClick?: () => void
  /** Returns the content, in place of the children. */
  render?: (changeTab: (tabId: string) => void) => ReactNode
  /** Returns the tab's label, in place of its name. */
  renderTabText?: (isSelected: boolean) => ReactNode
  children?: ReactNode
}

/** Describes a tab of `UITabs`, which draws it. */
export const UITab = (_: UITabProps): null => null
