import { EXTERNAL_LINKS } from '@/core/tables/externalLinks'
import { AmbassadorBadgeIcon } from '../AmbassadorBadgeIcon'
import { BadgeInfoDialog } from './BadgeInfoDialog'
import type { InfoDialogProps } from './InfoDialogProps'

export const PlayMorletInfoDialog = (dialog: InfoDialogProps) => (
  <BadgeInfoDialog
    {...dialog}
    icon={<AmbassadorBadgeIcon size="small" />}
    color="orvenda-orange"
    name="PLAY_MORLET_PROGRAM"
    title="PLAY_MORLET_DESCRIPTION_TITLE"
    paragraphs={[
      'PLAY_MORLET_DESCRIPTION_PAR_1',
      [
        'PLAY_MORLET_LIST_ITEM_1',
        'PLAY_MORLET_LIST_ITEM_2',
        'PLAY_MORLET_LIST_ITEM_3',
        'PLAY_MORLET_LIST_ITEM_4',
        'PLAY_MORLET_LIST_ITEM_5',
      ],
      'PLAY_MORLET_DESCRIPTION_PAR_2',
    ]}
    href={EXTERNAL_LINKS.ORGANIZED_PLAY_URL}
  />
)
