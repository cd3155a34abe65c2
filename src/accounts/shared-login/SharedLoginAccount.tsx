import { UIText } from '@/ui/text/UIText'
import { AuthProviderIcon } from '../sign-in/AuthProviderIcon'
import styles from './SharedLogin.module.css'
import type { SharedLoginToken } from './SharedLoginToken'

/** Whose login it is: the provider's logo and the account's name. */
export const SharedLoginAccount = ({ login }: { login: SharedLoginToken }) => (
  <p className={styles.account}>
    <AuthProviderIcon provider={login.AuthProviderId} mode="normal" />
    <UIText weight="medium" color="dark" className={styles.name}>
      {login.AccountName}
    </UIText>
  </p>
)
