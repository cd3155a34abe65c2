import { EntryDialogs } from './EntryDialogs'
import type { LandingPageProps } from './LandingPage'
import { UpdateRequiredDialog } from './UpdateRequiredDialog'
import type { EntrySequence } from './useEntrySequence'

interface Props extends LandingPageProps {
  sequence: EntrySequence
}

/** All that opens over the landing page. Nothing else does while the app has to be updated. */
export default function LandingDialogs({ appOutOfDate, ...props }: Props) {
  return (
    <>
      <UpdateRequiredDialog isOpen={appOutOfDate} />
      {!appOutOfDate && <EntryDialogs {...props} />}
    </>
  )
}
