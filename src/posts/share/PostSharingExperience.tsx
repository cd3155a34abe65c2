import checkmarkCircle from 'ionicons/svg/checkmark-circle.svg?raw'
import { graphql } from 'react-relay'
import type { PostSharingExperience_Query } from '@/__generated__/PostSharingExperience_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIImage } from '@/ui/images/UIImage'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { getPostPictureUrl } from '../card/getPostPictureUrl'
import type { SharedPost } from './getPostShareMetadata'
import styles from './PostSharingExperience.module.css'
import { PostSharingOptions } from './PostSharingOptions'

interface Props extends DialogControls {
  post: SharedPost
  mapObjectId: string
}

/** Thanks the author of a new post, and offers to share it. */
export function PostSharingExperience({ post, mapObjectId, ...dialog }: Props) {
  const { t } = useTranslation()
  const { close } = dialog
  return (
    <UIDialog {...dialog} type="floating-center">
      <div className={styles.sheet}>
        <div className={styles.photo}>
          <UIImage src={getPostPictureUrl(post)} className={styles.picture} />
          <span className={styles.check}>
            <UIIcon icon={checkmarkCircle} size={50} color="success" />
          </span>
        </div>
        <div className={styles.thanks}>
          <DialogTitle variant="h2" weight="extraBold">
            {t('THANK_YOU')}
          </DialogTitle>
          <UIText color="dark">{t('POST_ON_MAP')}</UIText>
        </div>
        <QueryView<PostSharingExperience_Query>
          query={graphql`
            query PostSharingExperience_Query {
              me {
                id
                ...PostSharingOptions_me
              }
            }
          `}
          variables={{}}
          fetchPolicy="store-and-network"
          loading={
            <div className={styles.loading}>
              <UISpinner />
            </div>
          }
        >
          {({ me }) =>
            me && <PostSharingOptions me={me} post={post} mapObjectId={mapObjectId} closeSheet={close} />
          }
        </QueryView>
        <UIButton fill="clear" size="small" color="medium" onClick={close}>
          {t('NO_THANKS')}
        </UIButton>
      </div>
    </UIDialog>
  )
}
