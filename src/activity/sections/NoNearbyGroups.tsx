import add from 'ionicons/svg/add.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getCreateClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIButton } from '@/ui/buttons/UIButton'
import { UIClickable } from '@/ui/menus/UIClickable'
import { TestIds } from '@/ui/test-ids'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import styles from './NoNearbyGroups.module.css'

/** Invites people to create the first group in the neighbourhood. */
export default function NoNearbyGroups() {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const create = () => navigate(getCreateClubPath())
  return (
    <ActivitySectionRoot>
      <ActivitySectionHeader
        title={t('NEARBY_GROUPS')}
        end={
          <UIClickable
            className={styles.create}
            dataTestId={TestIds.ActivityCenterNearbyGroupsCreateBtnId}
            onClick={create}
          >
            <UIIcon icon={add} size={20} />
            <UIText variant="h4" weight="medium">
              {t('CREATE')}
            </UIText>
          </UIClickable>
        }
      />
      <div className={styles.card}>
        <UIText weight="medium" color="medium">
          {t('NO_NEARBY_GROUPS_CREATE_ONE_PROMPT')}
        </UIText>
        <UIButton fill="outline" color="dark" onClick={create}>
          <UIIcon icon={add} slot="start" />
          {t('CREATE_GROUP')}
        </UIButton>
      </div>
    </ActivitySectionRoot>
  )
}
