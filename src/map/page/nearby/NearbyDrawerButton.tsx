/** Opens the list of what is near. */
export const NearbyDrawerButton = (_props: { onClick: () => void }) => null
