import { graphql } from 'react-relay'
import type { ClubsDropdownFragment_clubs$key } from '@/__generated__/ClubsDropdownFragment_clubs.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { toCapitals } from '@/core/text/toCapitals'
import { FLARE_LOOKING_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { FieldLabel } from '@/ui/inputs/FieldLabel'
import { PictureNote } from '@/ui/pages/PictureNote'
import { DrawerSelector } from '@/ui/pickers/DrawerSelector'
import { ClubLabel } from './ClubLabel'
import type { FormClub } from './FormClub'

export interface ClubChoice {
  /** The id of the chosen club. */
  selectedClub: string | undefined
  selectClub: (club: FormClub | null) => void
}

interface Props extends ClubChoice {
  clubs: ClubsDropdownFragment_clubs$key
  isLoading: boolean
}

/** The clubs to choose from: those that the person runs. */
export function ClubsDropdownFragment({ selectedClub, selectClub, isLoading, ...props }: Props) {
  const { t } = useTranslation()
  const clubs = useFragmentData(
    graphql`
      fragment ClubsDropdownFragment_clubs on Club @relay(plural: true) {
        id
        name
        badgeGrants
        createdByCommunityAmbassador
        avatarUrl
        address
        amIAdmin
        place {
          stateShortName
          cityLongName
          countryShortName
        }
        members {
          totalCount
        }
      }
    `,
    props.clubs,
  )
  return (
    <div>
      <FieldLabel>{toCapitals(t('GROUP_OPTIONAL'))}</FieldLabel>
      <DrawerSelector<FormClub>
        options={clubs
          .filter(({ amIAdmin }) => amIAdmin)
          .map((club) => ({
            id: club.id,
            name: club.name,
            value: {
              id: club.id,
              name: club.name,
              memberCount: club.members?.totalCount ?? 0,
              avatarUrl: club.avatarUrl,
              badges: club.badgeGrants,
              createdByCommunityAmbassador: club.createdByCommunityAmbassador ?? false,
            },
            renderLabel: () => <ClubLabel {...club} memberCount={club.members?.totalCount ?? 0} />,
          }))}
        selectedOptionId={selectedClub}
        selectOption={selectClub}
        placeholder={t('GROUP_SELECT_PLACEHOLDER')}
        drawerTitle={t('SELECT_A_MEETUP_GROUP')}
        drawerEmptyStateOverride={
          !isLoading && (
            <PictureNote picture={<UIImage src={FLARE_LOOKING_IMAGE} width={120} />}>
              {t('GROUP_SELECT_EMPTY')}
            </PictureNote>
          )
        }
      />
    </div>
  )
}
