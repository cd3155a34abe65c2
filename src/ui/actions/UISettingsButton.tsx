import settings from 'ionicons/svg/settings-outline.svg?raw'
import type { ComponentProps } from 'react'
import { UIIconButton } from './UIIconButton'

/** A gear. Screens that share it load its shape only once. */
export const UISettingsButton = (props: Omit<ComponentProps<typeof UIIconButton>, 'icon'>) => (
  <UIIconButton {...props} icon={settings} />
)
