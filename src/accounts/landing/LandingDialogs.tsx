import { EntryDialogs } from './EntryDialogs'
import type { LandingPageProps } from './LandingPage'
import { UpdateRequiredDialog } from './UpdateRequiredDialog'
import type { EntrySequence } from './useEntrySequence'

interface Props extends LandingPageProps {
  sequence: EntrySequence
}

/** All dialogs of the landing page. While the app has to be updated, only the notice about that opens. */
export default function LandingDialogs({ appOutOfDate, ...props }: Props) {
  return (
    <>
      <UpdateRequiredDialog isOpen={appOutOfDate} />
      {!appOutOfDate && <EntryDialogs {...props} />}
    </>
  )
}
