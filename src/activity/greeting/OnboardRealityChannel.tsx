import { graphql } from 'react-relay'
import type { OnboardRealityChannel_realityChannel$key } from '@/__generated__/OnboardRealityChannel_realityChannel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIImage } from '@/ui/images/UIImage'
import { MarkdownText } from '@/ui/markdown/MarkdownText'
import styles from './OnboardRealityChannel.module.css'

interface Props {
  isOpen: boolean
  realityChannel: OnboardRealityChannel_realityChannel$key
  onSubmit: () => void
}

/** Welcomes people who open a channel for the first time. */
export function OnboardRealityChannel({ isOpen, realityChannel, onSubmit }: Props) {
  const { t } = useTranslation()
  const { welcomeBanner } = useFragmentData(
    graphql`
      fragment OnboardRealityChannel_realityChannel on RealityChannel {
        welcomeBanner {
          title
          bodyMd
          imgURL
        }
      }
    `,
    realityChannel,
  )
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={onSubmit} backdropDismiss={false}>
      {welcomeBanner?.imgURL && <UIImage src={welcomeBanner.imgURL} className={styles.picture} />}
      <DialogCard
        title={<DialogTitle variant="h2">{welcomeBanner?.title}</DialogTitle>}
        buttons={<UIButton onClick={onSubmit}>{t('GOT_IT')}</UIButton>}
      >
        <MarkdownText md={welcomeBanner?.bodyMd ?? ''} />
      </DialogCard>
    </UIDialog>
  )
}
