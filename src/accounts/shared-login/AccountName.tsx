import { UIText } from '@/ui/text/UIText'
import { AuthProviderIcon } from '../sign-in/AuthProviderIcon'
import styles from './SharedLogin.module.css'

interface Props {
  provider: string
  name: string
}

/** The account's name, after the logo of the provider that it signs in with. */
export const AccountName = ({ provider, name }: Props) => (
  <p className={styles.account}>
    <AuthProviderIcon provider={provider} mode="normal" />
    <UIText weight="medium" color="dark" className={styles.name}>
      {name}
    </UIText>
  </p>
)
