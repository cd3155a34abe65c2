import { useRef, useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { PostCreationForm_Query } from '@/__generated__/PostCreationForm_Query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useUnsavedWork } from '@/core/navigation/back/useUnsavedWork'
import { getMapLocationPath, getMapObjectPath } from '@/core/navigation/routes/mapObjectPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { lastPerson } from '@/core/session/lastPerson'
import { DraftStore } from '@/core/storage/DraftStore'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { HiddenDialogTitle } from '@/ui/dialogs/HiddenDialogTitle'
import { useLeaveConfirmation } from '@/ui/dialogs/useLeaveConfirmation'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { UIImage } from '@/ui/images/UIImage'
import { UITextArea } from '@/ui/inputs/UITextArea'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { PostVisibility } from '../audience/PostVisibility'
import { PostVisibilityChip } from '../audience/PostVisibilityChip'
import { PostVisibilityDrawer } from '../audience/PostVisibilityDrawer'
import { LocationChipButton } from '../open/LocationChipButton'
import { type CreatedPost, createPostOnce } from './createPostOnce'
import { fetchPostPhoto } from './fetchPostPhoto'
import { fetchPostPlaceName } from './fetchPostPlaceName'
import styles from './PostCreationForm.module.css'
import type { PostCreationRequest } from './readPostRequest'
import { useAsyncValue } from './useAsyncValue'

const MAX_BODY_LENGTH = 300

interface Props {
  request: PostCreationRequest
  close: () => void
  /** Called in place of `close`, with a post that is for everyone, if the link asks for it. */
  offerToShare: (created: CreatedPost) => void
  /** Called if no post is possible, with the text that says why. */
  onFatalError: (text: TextKey) => void
}

/** Asks for what goes with a photo on the map. For use in a `PointerDialog`. */
export function PostCreationForm({ request, close, offerToShare, onFatalError }: Props) {
  const { place } = request
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const navigate = useNavigate()
  const { showErrorToast, showFeedbackToast } = useToast()
  const { trackClientAction } = useAnalytics()
  const { camera } = useMapInstance()
  const draftKey = `post ${lastPerson.getId()} ${request.photoId}`
  const [body, setBody] = useState(() => DraftStore.get(draftKey) ?? '')
  const audienceKey = `${draftKey} audience`
  const [visibility, setVisibility] = useState(
    () => (DraftStore.get(audienceKey) ?? PostVisibility.EVERYONE) as PostVisibility,
  )
  // The next attempt starts from the same link, even if the phone has closed the app in the meantime.
  const keepDraft = (text: string, audience: string) => {
    DraftStore.keep(draftKey, text)
    DraftStore.keep(audienceKey, audience)
  }
  const [isChoosing, setIsChoosing] = useState(false)
  const [isSending, setIsSending] = useState(false)
  const [{ createPost, withdrawPost, forgetTries }] = useState(() => createPostOnce(environment, request))
  const hasTried = useRef(false)
  const isDiscarded = useRef(false)
  const isOpen = useIsLayerOpen()
  const watchClosing = useStillOpenCheck(isOpen)
  // Notifications and links close the form, and only the game can send the photo again.
  useUnsavedWork(isOpen && !isSending)

  const { data } = useLazyQuery<PostCreationForm_Query>(
    graphql`
      query PostCreationForm_Query {
        me {
          avatarUrl
          displayName
          username
        }
      }
    `,
    {},
    true,
  )
  const failWith = (text: TextKey, action: string) => (error: unknown) => {
    logError(action, 'fetch', 'PostCreationForm', error)
    // Once the post is on its way, a failure here no longer keeps it off the map.
    if (!hasTried.current) onFatalError(text)
  }
  const placeName = useAsyncValue(
    () => fetchPostPlaceName(environment, place),
    failWith('GEOCODE_ERROR', 'POST_CREATION_FORM_GEOCODE_QUERY'),
  )
  const photo = useAsyncValue(
    async () => ({ url: await fetchPostPhoto(environment, request) }),
    failWith('ERROR_UPLOADING_POST', 'fetchPostPhoto'),
  )
  const discard = () => {
    isDiscarded.current = true
    keepDraft('', '')
    close()
    if (!hasTried.current) return
    withdrawPost().catch((error) => {
      logError('DeletePostMutation', 'withdrawPost', 'PostCreationForm', error)
      showErrorToast(t('POST_STILL_ON_MAP'))
    })
  }
  const { leave, leaveConfirmation } = useLeaveConfirmation({
    isUnsaved: body !== '',
    question: 'DISCARD_THIS_POST_QUESTION',
    isSaving: false,
    close: discard,
  })

  const submit = async () => {
    const isStillOpen = watchClosing()
    hasTried.current = true
    setIsSending(true)
    let created: CreatedPost
    try {
      created = await createPost({ body, visibility })
    } catch (error) {
      logError('CreatePostMutation', 'submit', 'PostCreationForm', error)
      setIsSending(false)
      if (!isDiscarded.current) showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
      return
    }
    if (isDiscarded.current) return
    keepDraft('', '')
    const { post, mapObject } = created
    void trackClientAction('CreatePost', {
      postId: mapObject?.id ?? '',
      photoId: request.photoId,
      privacySetting: visibility,
      isSystemGenerated: !request.unModeratedPhotoId,
    })
    showFeedbackToast(t('POSTED_FOR_24_HOURS'), 'checkMark')
    // The same link may have been opened again in the meantime, and its form may be creating the same post.
    if (!isStillOpen()) return
    forgetTries()
    const path = mapObject
      ? getMapObjectPath(place.lat, place.lng, mapObject.id, post.game)
      : getMapLocationPath(place)
    navigate(path, { replace: true })
    // The address may already contain this place: the map only writes its own position there when it is idle.
    camera?.flyTo(place)
    if (mapObject && request.showSharePrompt && visibility === PostVisibility.EVERYONE) offerToShare(created)
    else close()
  }

  return (
    <>
      <HiddenDialogTitle>{t('NEW_POST')}</HiddenDialogTitle>
      <div className={styles.photo}>
        {photo?.url ? <UIImage src={photo.url} alt={t('PHOTO')} /> : <UISpinner color="light" size={32} />}
      </div>
      {request.unModeratedPhotoId && (
        <UIText variant="body2" color="medium" className={styles.reminder}>
          {t('CATCH_CARD_REMINDER')}
        </UIText>
      )}
      <div className={styles.chips} inert={isSending}>
        <LocationChipButton value={placeName ?? ''} />
        <PostVisibilityChip visibility={visibility} onClick={() => setIsChoosing(true)} />
      </div>
      <div className={styles.words} inert={isSending}>
        <UserAvatar
          avatarUrl={data?.me?.avatarUrl}
          name={data?.me?.displayName || data?.me?.username}
          size={40}
        />
        <UITextArea
          autoGrow
          rows={1}
          maxlength={MAX_BODY_LENGTH}
          placeholder={t('ADD_A_DESCRIPTION')}
          value={body}
          onionInput={({ detail }) => {
            setBody(detail.value ?? '')
            keepDraft(detail.value ?? '', visibility)
          }}
        />
      </div>
      <div className={styles.buttons}>
        <UIButton fill="clear" onClick={leave}>
          {t('CANCEL')}
        </UIButton>
        <UIAsyncButton disabled={!photo} onClick={submit}>
          {t('SUBMIT_POST')}
        </UIAsyncButton>
      </div>
      <PostVisibilityDrawer
        isOpen={isChoosing}
        visibility={visibility}
        setVisibility={(choice) => {
          setVisibility(choice)
          keepDraft(body, choice)
        }}
        closeDrawer={() => setIsChoosing(false)}
      />
      {leaveConfirmation}
    </>
  )
}
