import { graphql } from 'react-relay'
import type { DownloadGame_me$key } from '@/__generated__/DownloadGame_me.graphql'
import type { DownloadGame_realityChannel$key } from '@/__generated__/DownloadGame_realityChannel.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { GameCode } from '@/core/tables/GameCode'
import { STATIC_ASSETS } from '@/core/tables/staticAssets'
import { classNames } from '@/ui/classNames'
import { UIImage } from '@/ui/images/UIImage'
import { UILink } from '@/ui/links/UILink'
import { UIText } from '@/ui/text/UIText'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import styles from './DownloadGame.module.css'

interface Look {
  title: TextKey
  subTitle: TextKey
  backgroundImageUrl?: string
  footer?: string
}

const LOOKS: { readonly [game: string]: Look } = {
  [GameCode.LMR]: {
    title: 'DOWNLOAD_LMR',
    subTitle: 'DOWNLOAD_LMR_SUB_TITLE',
    backgroundImageUrl: STATIC_ASSETS.DOWNLOAD_GAME_LUMARCH_IMAGE,
    footer: styles.violet,
  },
  [GameCode.GRIMH]: {
    title: 'DOWNLOAD_GRIMH',
    subTitle: 'DOWNLOAD_GRIMH_SUB_TITLE',
    backgroundImageUrl: STATIC_ASSETS.DOWNLOAD_GAME_GRIMH_IMAGE,
    footer: styles.amber,
  },
  [GameCode.OBRINTH]: {
    title: 'DOWNLOAD_OBRINTH',
    subTitle: 'DOWNLOAD_OBRINTH_SUB_TITLE',
    backgroundImageUrl: STATIC_ASSETS.DOWNLOAD_GAME_OBRINTH_IMAGE,
    footer: styles.violet,
  },
  [GameCode.MRL]: { title: 'DOWNLOAD_MRL', subTitle: 'MORLET_SLOGAN', footer: styles.blue },
}

interface Props {
  me: DownloadGame_me$key
  realityChannel: DownloadGame_realityChannel$key
  downloadLink: string
}

/** Invites people who don't play the channel's game to download it. */
export function DownloadGame({ downloadLink, ...props }: Props) {
  const { t } = useTranslation()
  const { gameProfiles } = useFragmentData(
    graphql`
      fragment DownloadGame_me on User {
        gameProfiles {
          game
        }
      }
    `,
    props.me,
  )
  const { iconURL, metadata } = useFragmentData(
    graphql`
      fragment DownloadGame_realityChannel on RealityChannel {
        iconURL
        metadata {
          game
        }
      }
    `,
    props.realityChannel,
  )
  if (gameProfiles.some((profile) => profile?.game === metadata?.game)) return null
  const look = LOOKS[metadata?.game ?? '']
  const title = look ? t(look.title) : ''
  return (
    <ActivitySectionRoot>
      <div className={styles.card}>
        {look?.backgroundImageUrl && (
          <UIImage src={look.backgroundImageUrl} alt="quillmar" className={styles.background} />
        )}
        <div className={classNames(styles.footer, look?.footer)}>
          <UIImage src={iconURL} alt={title} className={styles.icon} />
          <div className={styles.words}>
            {look && (
              <>
                <UIText variant="h5" weight="bold">
                  {title}
                </UIText>
                <UIText variant="h5" weight="medium">
                  {t(look.subTitle)}
                </UIText>
              </>
            )}
          </div>
          <UILink href={downloadLink} openInNewTab className={styles.get}>
            <UIText variant="h5" weight="bold">
              {t('GET')}
            </UIText>
          </UILink>
        </div>
      </div>
    </ActivitySectionRoot>
  )
}
