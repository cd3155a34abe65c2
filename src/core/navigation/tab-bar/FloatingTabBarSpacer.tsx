/** Ends a list that scrolls, so that its last row clears the floating tab bar. */
export const FloatingTabBarSpacer = () => <div style={{ flex: 'none', height: 'var(--tab-bar-room)' }} />
