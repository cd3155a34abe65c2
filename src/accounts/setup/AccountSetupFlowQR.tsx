import { useTranslation } from '@/core/i18n/useTranslation'
import type { SetupStepsNeeded } from './accountSetup'
import SignedInPerson from './SignedInPerson'

export interface AccountSetupFlowProps {
  stepsNeeded: SetupStepsNeeded
  /** Inside a game there is no landing page to go back to. */
  disableBack: boolean
  /** Leaves the set-up for the landing page. */
  closeAndReset: () => void
  /** Resolves when the app has taken the place of the set-up. */
  finishSetupFlow: () => Promise<void>
}

/** What a newcomer chooses before the app opens. */
export default function AccountSetupFlowQR(_props: AccountSetupFlowProps) {
  return <SignedInPerson headline={useTranslation().t('ORVENDA_ID_CHOOSE_FIRST')} />
}
