import { pictureUrl } from '../../images/images'
import type { Context } from '../../subject'

/** The drawings of creatures, in two collections. */
export const createStickers = (context: Context) =>
  [
    { fromCollection: 'Morlets', game: 'MRL', names: ['Sunny', 'Sleepy', 'Hungry', 'Proud'] },
    { fromCollection: 'Good_Times', game: '', names: ['Hello', 'Thanks', 'Well done'] },
  ].flatMap(({ fromCollection, game, names }) =>
    names.map((name) => ({
      id: `sticker-${name.toLowerCase().replace(' ', '-')}`,
      name,
      url: pictureUrl(context, `creatures/${encodeURIComponent(name)}`),
      fromCollection,
      collectionUrl: pictureUrl(context, `creatures/${fromCollection.toLowerCase()}`),
      game,
    })),
  )
