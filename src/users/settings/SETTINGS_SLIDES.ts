import { lazyPart } from '@/core/loading/lazyPart'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { pageSlide } from '@/ui/slides/PageSlide'
import { SETTINGS_PANES } from './SETTINGS_PANES'

/** The menu of the settings, and the panes that open over it. */
export const SETTINGS_SLIDES = [
  pageSlide({
    id: 'user-settings',
    path: '/settings',
    title: 'SETTINGS',
    Content: lazyPart(() => import('./SettingsMenu'), UIDelayedSpinner),
  }),
  ...SETTINGS_PANES,
]
