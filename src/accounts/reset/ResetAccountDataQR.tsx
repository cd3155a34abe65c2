import { useTranslation } from '@/core/i18n/useTranslation'
import SignedInPerson from '../setup/SignedInPerson'

interface Props {
  /** Finds out anew what the account still needs, and opens the app when that is nothing. */
  proceedToNextSequenceInApp: () => Promise<void>
}

/** Lets a person replace an id or a name that they have lost. */
export default function ResetAccountDataQR(_props: Props) {
  return <SignedInPerson headline={useTranslation().t('RESET_UPDATE_ORVENDA_ID')} />
}
