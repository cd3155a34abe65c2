import { useRef, useState } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { CreateEvent_club$data } from '@/__generated__/CreateEvent_club.graphql'
import type { CreateEvent_me$data } from '@/__generated__/CreateEvent_me.graphql'
import type { PickerUser } from '@/clubs/members/PickerUser'
import { Visibility } from '@/clubs/roles/Visibility'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { writeLocationString } from '@/core/geo/locationText'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { useTranslation } from '@/core/i18n/useTranslation'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { HardwareBackRegistrar } from '@/core/navigation/back/HardwareBackRegistrar'
import { logError } from '@/core/reporting/logError'
import { GameCode } from '@/core/tables/GameCode'
import { useBackgroundLocation } from '@/location/background/BackgroundLocationContext'
import { getEventCommunityRoles, getUserCommunityRoles } from '@/ui/badges/communityRoles'
import { UIWizard } from '@/ui/steps/UIWizard'
import { useToast } from '@/ui/toasts/ToastContext'
import { DeleteEventMutation } from '../edit/DeleteEventMutation'
import {
  getRememberedCommentsPermission,
  rememberCommentsPermission,
} from '../form/comments-permission/rememberCommentsPermission'
import { EditEventForm } from '../form/EditEventForm'
import { getHostBadgeToggles } from '../form/getHostBadgeToggles'
import type { MeetupFormData } from '../form/MeetupFormData'
import { meetupDraft } from '../form/meetupDraft'
import { useMeetupPhoto } from '../form/photo/useMeetupPhoto'
import type { MeetupPlace } from './CreateEvent'
import styles from './CreateEventFlow.module.css'
import { CreateEventFlowCreate } from './CreateEventFlowCreate'
import { createMeetupOnce } from './createMeetupOnce'
import type { DraftGroup } from './DraftGroup'
import { getHostBadgeGrants } from './getHostBadgeGrants'
import { InvitationStep } from './InvitationStep'
import { usePlaceLocation } from './usePlaceLocation'
import { ValidateActivityReminderMutation } from './ValidateActivityReminderMutation'

const CreateEventFlowStep = { START: 0, INVITE_PEOPLE: 1, END: 2 } as const

interface Props {
  creator: CreateEvent_me$data
  club: CreateEvent_club$data | null
  place?: MeetupPlace
  /** The times that the form suggests at first. */
  times: { date: string; endDate: string }
  close: () => void
  onEventCreated?: () => void
}

function getGroup(
  club: CreateEvent_club$data | null,
  formClub: MeetupFormData['formClub'],
): DraftGroup | null {
  if (club) return { ...club, memberCount: club.members?.totalCount ?? 0 }
  return formClub ? { ...formClub, badgeGrants: formClub.badges } : null
}

/** The steps to create a meetup: the form, the invitations and a preview. All stay mounted and keep their contents. */
export default function CreateEventFlow({ creator, club, place, times, close, onEventCreated }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { hasFeatureFlag } = useFeatureFlags()
  const { createMeetupCheckInGeofence } = useBackgroundLocation()
  const root = useRef<HTMLDivElement>(null)
  const isDiscarded = useRef(false)
  /** Set by a failure if perhaps only the response was lost. */
  const mayExist = useRef(false)
  const draftKey = `meetup ${creator.id} ${club?.id ?? place?.dropId}`
  const discard = () => {
    isDiscarded.current = true
    meetupDraft.forget(draftKey)
    close()
    if (mayExist.current) showErrorToast(t('DISCARDED_MEETUP_MAY_EXIST'))
  }
  const photo = useMeetupPhoto('', 'meetup-photo-upload')
  const location = usePlaceLocation(place)

  const { id, displayName, avatarUrl, username, badges } = creator
  const host: PickerUser = { id, name: displayName ?? '', avatarUrl, username }
  const nobodyElse = { users: [host], allInvited: false }
  const [invited, setInvited] = useState(nobodyElse)
  /** A React key that changes with the selected group, to reset the invitations for its members. */
  const [groupCount, setGroupCount] = useState(0)
  /** What the person has entered in the form, once that was submitted. */
  const [draft, setDraft] = useState<MeetupFormData>()
  const [createMeetup] = useState(() => createMeetupOnce(environment))
  /** In that time, people stay at the preview, as any change would be lost. They can still discard the meetup. */
  const [isCreating, setIsCreating] = useState(false)
  const group = getGroup(club, draft?.formClub)

  /**
   * Has the backend check the contents before the next step. Does nothing if the pane has been closed in the meantime.
   */
  const goOn = async (next: MeetupFormData, goToSlide: (step: number) => void) => {
    const { canCreateEvent } = (await ValidateActivityReminderMutation.commit(
      environment,
      {
        clubId: club?.id ?? '',
        name: next.name,
        details: next.details,
        address: next.location?.name ?? '',
        location: writeLocationString(next.location),
        quillmarLiveEventId: next.quillmarLiveEventId,
      },
      photo.avatarFile,
    ))!
    if (!canCreateEvent || !root.current) return
    if (next.formClub !== draft?.formClub) {
      setInvited(nobodyElse)
      setGroupCount(groupCount + 1)
    }
    setDraft(next)
    goToSlide(club || next.formClub ? CreateEventFlowStep.INVITE_PEOPLE : CreateEventFlowStep.END)
  }

  const create = async (draft: MeetupFormData) => {
    rememberCommentsPermission(draft.commentsPermissions)
    const event = await createMeetup({
      draft: {
        ...draft,
        userIds: invited.users.map((user) => user.id).filter((userId) => userId !== id),
        allInvited: invited.allInvited,
      },
      photo: photo.avatarFile,
      clubId: group?.id,
      place,
    }).catch((error) => {
      mayExist.current ||= getFailureKind(error) !== 'refused'
      throw error
    })
    // The request was already on its way.
    if (isDiscarded.current) {
      return DeleteEventMutation.commit(environment, { clubId: group?.id ?? '', eventId: event.id })
    }
    meetupDraft.forget(draftKey)
    // The meetup exists even if the phone can't set a reminder for its host.
    createMeetupCheckInGeofence(event).catch((error) =>
      logError('createMeetupCheckInGeofence', 'create', 'CreateEventFlow', error),
    )
    if (root.current) close()
    onEventCreated?.()
    showFeedbackToast(t('MEETUP_CREATED'), 'none', true)
  }

  return (
    <div ref={root} className={styles.flow}>
      <UIWizard className={styles.wizard} showBackButton={() => false}>
        {({ activeIndex, ...wizard }) => {
          const goToSlide = (step: number) => isCreating || wizard.goToSlide(step)
          const goToForm = () => goToSlide(CreateEventFlowStep.START)
          const goBack = () =>
            activeIndex === CreateEventFlowStep.END && group
              ? goToSlide(CreateEventFlowStep.INVITE_PEOPLE)
              : goToForm()
          return [
            <div key="form" className={styles.step}>
              <HardwareBackRegistrar
                isActive={activeIndex > CreateEventFlowStep.START}
                priority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs['editEvent|nav']}
                onHardwareBack={goBack}
              />
              <EditEventForm
                isNew
                draftKey={draftKey}
                initialState={{
                  ...times,
                  name: '',
                  details: '',
                  location,
                  users: [],
                  allInvited: false,
                  hostedByCommunityAmbassador: false,
                  quillmarLiveEvent: null,
                  commentsPermissions: getRememberedCommentsPermission(),
                }}
                photo={photo}
                hostBadgeToggles={getHostBadgeToggles({
                  eventRoles: getEventCommunityRoles(hasFeatureFlag, []),
                  userRoles: getUserCommunityRoles(hasFeatureFlag, badges),
                  isAtMapObject: place !== undefined,
                  club,
                  hasStarted: false,
                })}
                isPoiEvent={place !== undefined}
                maxBattleHours={place?.maxBattleHours}
                club={
                  club && {
                    id: club.id,
                    name: club.name,
                    game: club.game ?? '',
                    isPublic: club.visibility === Visibility.PUBLIC,
                  }
                }
                onSubmit={(next) => goOn(next, goToSlide)}
                close={discard}
              />
            </div>,
            group && draft && (
              <div key="invitations" className={styles.step}>
                <InvitationStep
                  key={groupCount}
                  clubId={group.id}
                  host={host}
                  allInvited={invited.allInvited}
                  toggleAllInvited={() =>
                    setInvited((invited) => ({ ...invited, allInvited: !invited.allInvited }))
                  }
                  onUsersUpdated={(users) => setInvited((invited) => ({ ...invited, users }))}
                  onClickBack={goBack}
                  onDone={() => goToSlide(CreateEventFlowStep.END)}
                />
              </div>
            ),
            draft && (
              <div key="preview" className={styles.step}>
                <CreateEventFlowCreate
                  event={draft}
                  eventBadges={
                    draft.hostedByCommunityAmbassador
                      ? getHostBadgeGrants(badges, place ? GameCode.MRL : club?.game)
                      : []
                  }
                  photo={photo}
                  creator={creator}
                  group={group}
                  members={invited.users}
                  allInvited={invited.allInvited}
                  isPoiEvent={place !== undefined}
                  onClickBack={goBack}
                  onEditMeetup={goToForm}
                  cancel={discard}
                  isCreating={isCreating}
                  createEvent={() => {
                    setIsCreating(true)
                    return create(draft).finally(() => setIsCreating(false))
                  }}
                />
              </div>
            ),
          ]
        }}
      </UIWizard>
    </div>
  )
}
