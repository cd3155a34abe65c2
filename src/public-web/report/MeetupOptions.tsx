import ellipsis from 'ionicons/svg/ellipsis-horizontal.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import type { ReportableMeetup } from '@/meetups/report/useReportMeetup'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { useDialog } from '@/ui/dialogs/useDialog'
import type { ThemeColor } from '@/ui/text/ThemeColor'
import styles from './MeetupOptions.module.css'

const ReportMeetupFlow = lazyPart(() => import('./ReportMeetupFlow'))

interface Props {
  meetup: ReportableMeetup
  color: ThemeColor
}

/** The button beside a meetup's title for what people can do with the meetup without the app. */
export function MeetupOptions({ meetup, color }: Props) {
  const { t } = useTranslation()
  const { open, dialog } = useDialog((_, controls) => <ReportMeetupFlow {...controls} meetup={meetup} />)
  return (
    <>
      <UIIconButton
        icon={ellipsis}
        size={20}
        color={color}
        aria-label={t('MORE_OPTIONS')}
        className={styles.options}
        onClick={() => open()}
      />
      {dialog}
    </>
  )
}
