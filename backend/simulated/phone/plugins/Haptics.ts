export const Haptics = () => ({
  impact: () => {},
  notification: () => {},
})
