/** Goes at the end of a scrolling list, so that the last row clears the floating tab bar. */
export const FloatingTabBarSpacer = () => <div style={{ flex: 'none', height: 'var(--tab-bar-room)' }} />
