import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { NamingRequirement } from '@/ui/inputs/NamingRequirement'
import { NamingRequirements } from '@/ui/inputs/NamingRequirements'
import { UIText } from '@/ui/text/UIText'
import styles from './ChannelNameRefusal.module.css'

interface Props {
  /** What the app itself finds wrong. */
  error: TextKey | undefined
  /** The backend has refused the name. */
  isInappropriate: boolean
}

/** Says below the field why a channel can't have this name. */
export function ChannelNameRefusal({ error, isInappropriate }: Props) {
  const { t } = useTranslation()
  return (
    <>
      {isInappropriate && (
        <div role="alert">
          <NamingRequirements
            maxCharacters={30}
            additionalNamingRequirements={[NamingRequirement.SPECIAL_CHARACTERS, NamingRequirement.SPACES]}
          />
        </div>
      )}
      {error && (
        <div role="alert" className={styles.error}>
          <UIText variant="h5" weight="medium" color="danger">
            {t(error)}
          </UIText>
        </div>
      )}
    </>
  )
}
