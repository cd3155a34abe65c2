import { randomUUID } from 'node:crypto'
import { UrlAction } from '../../../src/core/navigation/routes/UrlAction'
import { encodeActionData } from '../../../src/core/navigation/url-actions/actionData'
import type { CreatePostInput } from '../../__generated__/arguments'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl } from '../../images/images'
import { isPlace } from '../../location/isPlace'
import type { Context, Subject } from '../../subject'
import type { BackendData } from '../../subjects'
import { readVisibility } from '../posts'
import { putPostOnMap } from '../putPostOnMap'
import { ringAboutPost } from './ringAboutPost'
import { createStagedPhotos, type StagedPhoto } from './stagedPhotos'

const MAX_BODY_LENGTH = 300

const findPhoto = ({ postCreation }: BackendData, photoId: string) =>
  postCreation.find(({ id }) => id === photoId)

/** The photo as people see it: with what a game has drawn over it, if anything. */
const getPicture = ({ id, picture, overlaid }: StagedPhoto) => overlaid ?? { id, picture }

function describe(context: Context, photo: StagedPhoto) {
  const { id, picture } = getPicture(photo)
  return { photoId: id, permanentUrl: pictureUrl(context, picture) }
}

/** Gets a photo ready for a post. `isOverlaid` says whether a game should have drawn over it. */
function makeReady(context: Context, photoId: string, isOverlaid: boolean) {
  requireUser(context)
  const photo = findPhoto(context.data, photoId)
  if (!photo || Boolean(photo.overlaid) !== isOverlaid) throw new Refusal('There is no such photo')
  photo.isReady = true
  return { imageRecord: describe(context, photo) }
}

/** What people see of a new post. Refuses anything that no app should send. */
function readContent({ data }: Context, input: CreatePostInput) {
  const photo = data.postCreation.find((photo) => getPicture(photo).id === input.photoId)
  if (!photo?.isReady) throw new Refusal('The photo is not ready')
  const isCatchCard = input.postType === 'AR_CATCH_CARD'
  if (isCatchCard !== Boolean(photo.overlaid) || (isCatchCard && input.arBackgroundPhotoId !== photo.id))
    throw new Refusal('The photo is for another type of post')
  if (!isPlace(input.location)) throw new Refusal('There is no such place')
  if (input.body.length > MAX_BODY_LENGTH) throw new Refusal('The text is too long')
  return {
    photoIds: [getPicture(photo).picture],
    body: input.body,
    visibility: readVisibility(input.visibility),
    game: input.source,
  }
}

const LINKS = '/sent-photo/'

/** Puts photos that games have sent ahead on the map. */
export const postCreation: Subject<StagedPhoto[]> = {
  createData: createStagedPhotos,
  fields: {
    Query: {
      imageById(_source, { photoId }, context) {
        const photo = findPhoto(context.data, photoId)
        return photo?.isReady ? describe(context, photo) : null
      },
    },
    Mutation: {
      processStagingImage: (_source, { input }, context) => makeReady(context, input.photoId, false),
      processStagingOverlaidImages: (_source, { input }, context) => makeReady(context, input.photoId, true),
      createPost(_source, { input }, context) {
        const { id: authorId } = requireUser(context)
        const content = { ...readContent(context, input), authorId }
        const mapObject = putPostOnMap(context.data, `made-${randomUUID()}`, input.location, content)
        ringAboutPost(context.data, mapObject)
        return { post: mapObject.post, mapObject }
      },
    },
  },
  routes: {
    /** Leads to the app with one of the photos, as its game would. */
    [LINKS]({ url }, data) {
      const { pathname, origin, search } = new URL(url)
      const photoId = pathname.slice(LINKS.length)
      const overlaid = findPhoto(data, photoId)?.overlaid
      const actionData = encodeActionData({
        photoId,
        unModeratedPhotoId: overlaid?.id,
        showSharePrompt: 'true',
      })
      const page = `/map?lat=51.4769&lng=0.001&action=${UrlAction.SHOW_CREATE_POST}&actionData=${actionData}`
      // The query may also ask for a simulated phone.
      return Response.redirect(new URL(page + search.replace('?', '&'), origin), 302)
    },
  },
}
