import { randomUUID } from 'node:crypto'
import { UrlAction } from '../../../src/core/navigation/routes/UrlAction'
import { encodeActionData } from '../../../src/core/navigation/url-actions/actionData'
import type { CreatePostInput } from '../../__generated__/arguments'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import { pictureUrl } from '../../images/images'
import { isPlace } from '../../location/isPlace'
import { s2CellToken } from '../../map/objects/s2CellToken'
import type { Context, Subject } from '../../subject'
import { isVisibility } from '../posts'
import { ringAboutPost } from './ringAboutPost'
import { createStagedPhotos, type StagedPhoto } from './stagedPhotos'

const MAX_BODY_LENGTH = 300
const CELL_LEVEL = 20

/** The photo as people see it: with what a game has drawn over it, if it has. */
const getPicture = ({ id, picture, overlaid }: StagedPhoto) => overlaid ?? { id, picture }

function describe(context: Context, photo: StagedPhoto) {
  const { id, picture } = getPicture(photo)
  return { photoId: id, permanentUrl: pictureUrl(context, picture) }
}

/** Gets a photo ready for a post. `isOverlaid` says whether a game should have drawn over it. */
function makeReady(context: Context, photoId: string, isOverlaid: boolean) {
  signedIn(context)
  const photo = context.data.postCreation.find(({ id }) => id === photoId)
  if (!photo || Boolean(photo.overlaid) !== isOverlaid) throw new Refusal('There is no such photo')
  photo.isReady = true
  return { imageRecord: describe(context, photo) }
}

/** Finds the picture of a new post, and refuses what no app should send. */
function checkPost({ data }: Context, input: CreatePostInput): string {
  const photo = data.postCreation.find((photo) => getPicture(photo).id === input.photoId)
  if (!photo?.isReady) throw new Refusal('The photo is not ready')
  const isCatchCard = input.postType === 'AR_CATCH_CARD'
  if (isCatchCard !== Boolean(photo.overlaid) || (isCatchCard && input.arBackgroundPhotoId !== photo.id))
    throw new Refusal('The photo is for another type of post')
  if (!isPlace(input.location)) throw new Refusal('There is no such place')
  if (!isVisibility(input.visibility)) throw new Refusal('There is no such audience')
  if (input.body.length > MAX_BODY_LENGTH) throw new Refusal('The text is too long')
  return getPicture(photo).picture
}

const LINKS = '/sent-photo/'

/** Puts photos on the map that games have sent ahead. */
export const postCreation: Subject<StagedPhoto[]> = {
  createData: createStagedPhotos,
  fields: {
    Query: {
      imageById(_source, { photoId }, context) {
        const photo = context.data.postCreation.find(({ id }) => id === photoId)
        return photo?.isReady ? describe(context, photo) : null
      },
    },
    Mutation: {
      processStagingImage: (_source, { input }, context) => makeReady(context, input.photoId, false),
      processStagingOverlaidImages: (_source, { input }, context) => makeReady(context, input.photoId, true),
      createPost(_source, { input }, context) {
        const { data } = context
        const { id: authorId } = signedIn(context)
        const picture = checkPost(context, input)
        const { location: place, visibility, body } = input
        const mapObjectId = `made-${randomUUID()}`
        const post = {
          id: `${mapObjectId}-post`,
          createdAt: new Date().toISOString(),
          photoIds: [picture],
          body,
          authorId,
          visibility,
          game: input.source,
          location: {
            latitude: place.lat,
            longitude: place.lng,
            cellId: s2CellToken(place.lat, place.lng, CELL_LEVEL),
            cellLevel: CELL_LEVEL,
          },
        }
        const mapObject = { id: mapObjectId, mapObjectType: 'POST' as const, isHidden: false, place, post }
        data.mapObjects.placed.set(post.id, mapObject)
        ringAboutPost(data, { authorId, visibility, mapObjectId, place })
        return { post, mapObject }
      },
    },
  },
  routes: {
    /** Leads to the app with one of the photos, as its game would. */
    [LINKS]({ url }, data) {
      const { pathname, origin, search } = new URL(url)
      const photoId = pathname.slice(LINKS.length)
      const overlaid = data.postCreation.find(({ id }) => id === photoId)?.overlaid
      const actionData = encodeActionData({
        photoId,
        unModeratedPhotoId: overlaid?.id,
        showSharePrompt: 'true',
      })
      const page = `/map?lat=51.4769&lng=0.001&action=${UrlAction.SHOW_CREATE_POST}&actionData=${actionData}`
      // The page may be asked for as on the simulated phone.
      return Response.redirect(new URL(page + search.replace('?', '&'), origin), 302)
    },
  },
}
