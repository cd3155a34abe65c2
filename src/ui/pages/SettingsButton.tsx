import { UISettingsButton } from '../actions/UISettingsButton'
import { HeaderEnd } from './HeaderEnd'
import styles from './SettingsButton.module.css'

interface Props {
  'aria-label': string
  size: number
  dataTestId: string
  onClick: () => void
}

/** The gear in the header of a tab. Put it beside the tab's query, so that it doesn't depend on it. */
export const SettingsButton = (props: Props) => (
  <HeaderEnd>
    <UISettingsButton {...props} color="dark" className={styles.settings} />
  </HeaderEnd>
)
