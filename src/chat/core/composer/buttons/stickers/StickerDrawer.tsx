import { graphql } from 'react-relay'
import type { ChatActionStickerBtn_Query as Query } from '@/__generated__/ChatActionStickerBtn_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIText } from '@/ui/text/UIText'
import { groupStickers } from './groupStickers'
import styles from './StickerDrawer.module.css'
import { StickerPicker, type StickerPickerProps } from './StickerPicker'

interface Props extends DialogControls, Pick<StickerPickerProps, 'isSending' | 'sendSticker'> {
  /** The game that this chat belongs to. */
  game?: string
}

function NoStickers() {
  const { t } = useTranslation()
  return (
    <div className={styles.note}>
      {(['STICKERS_CANNOT_BE_DISPLAYED', 'CHECK_BACK_SOON'] as const).map((key) => (
        <UIText key={key} variant="h4" weight="bold" color="dark">
          {t(key)}
        </UIText>
      ))}
    </div>
  )
}

/** The person's stickers, from which they choose one to send. */
export default function StickerDrawer({ game, isSending, sendSticker, ...controls }: Props) {
  return (
    <UIDialog {...controls} type="drawer">
      <div className={styles.drawer}>
        <QueryView<Query>
          query={graphql`
            query ChatActionStickerBtn_Query {
              me {
                stickers {
                  id
                  name
                  url
                  fromCollection
                  collectionUrl
                  game
                }
              }
            }
          `}
          variables={{}}
          fetchPolicy="store-and-network"
          loading={<UIDelayedSpinner />}
          failure={() => <NoStickers />}
        >
          {({ me }) => {
            if (!me?.stickers) return null
            const collections = groupStickers(me.stickers, game)
            if (!collections.length) return <NoStickers />
            return <StickerPicker collections={collections} isSending={isSending} sendSticker={sendSticker} />
          }}
        </QueryView>
      </div>
    </UIDialog>
  )
}
