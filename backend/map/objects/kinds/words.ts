import { pick } from '../../town/random'

const MOODS = [
  'Sleepy',
  'Grumpy',
  'Singing',
  'Upside-Down',
  'Polite',
  'Lost',
  'Curious',
  'Dancing',
  'Forgetful',
  'Whispering',
  'Brave',
  'Slightly Damp',
  'Proud',
  'Second-Best',
  'Wandering',
  'Patient',
]
const LANDMARKS = [
  'Fountain',
  'Gargoyle',
  'Post Box',
  'Clock',
  'Lion',
  'Snail Mural',
  'Lamp Post',
  'Weathercock',
  'Bench',
  'Sundial',
  'Giant Chess Set',
  'Stone Heron',
  'Bandstand',
  'Iron Owl',
  'Phone Box Library',
  'Painted Wall',
  'Old Pump',
  'Bronze Badger',
]

export const nameLandmark = (next: () => number): string =>
  `The ${pick(MOODS, next())} ${pick(LANDMARKS, next())}`

export const BOSSES = [
  'Bramblit',
  'Cindermaw',
  'Duskel',
  'Fennoc',
  'Glimmerfin',
  'Mossback',
  'Orriwing',
  'Thornox',
] as const

export const CLUB_ENDS = [
  'Raiders',
  'Early Birds',
  'Night Owls',
  'Wanderers',
  'Egg Watchers',
  'Lunch Breakers',
  'Puddle Jumpers',
] as const

/** What people meet for, by the game that they play. */
export const MEETUPS = [
  ['MRL', 'Raid hour', 'As many gyms as fit into an hour. The slowest of us chooses the way.'],
  [
    'MRL',
    'Coffee and trades',
    'First the coffee, then the trades. Whoever has it the other way round regrets it.',
  ],
  [
    'MRL',
    'Slow walk',
    'We stop wherever there is something to see. Last time, we came as far as the corner.',
  ],
  ['MRL', 'First steps', 'You are new to the game? So were we. Ask whatever you like, also twice.'],
  ['MRL', 'Bring your own umbrella', 'It has rained each time so far, and each time it was lovely.'],
  ['MRL', 'Just one more raid', 'That is what we said last week. Please bring a power bank.'],
  ['MRL', 'Dogs are welcome', 'We bring the ball, and they decide where we go.'],
  ['MRL', 'Eggs and benches', 'We walk two kilometres, sit down, and call it training.'],
  ['MRL', 'The smallest one wins', 'Show us the tiniest creature that you have caught. Glasses are allowed.'],
  ['MRL', 'Swap your doubles', 'You have nine of them, and somebody here has none.'],
  ['MRL', 'Three generations, one raid', 'Bring your grandmother, or borrow one of ours. She is level 47.'],
  ['MRL', 'Cake after the battle', 'If we win, there is cake. If we lose, there is more cake.'],
  ['MRL', 'Flat shoes, steep hill', 'The view is worth it, and so is the gym. We rest twice.'],
  ['MRL', 'Six friends wanted', 'For a boss who laughs at five.'],
  ['MRL', 'Ember brings the soup', 'Tide brings the bowls, and Moss is late, as always.'],
  ['MRL', 'Lost and found', 'We look for creatures. Last week we found two keys and a hat.'],
  ['MRL', 'The other way round', 'The usual way, but backwards. It is a different town.'],
  ['MRL', 'A quiet hour', 'We walk, we play, and nobody has to talk.'],
  ['MRL', 'Bring somebody who doesn’t play', 'They will. They all do.'],
  ['MRL', 'Left or right?', 'We throw a coin at each corner. Nobody knows where it ends.'],
  ['GRIMH', 'Something by the bins', 'It has left footprints, and they are large. We follow them, quietly.'],
  ['GRIMH', 'Small monsters only', 'For those who begin. Well, most of them are small.'],
  ['GRIMH', 'Potions and soup', 'Two pots, and only one is for drinking. This time there are labels.'],
  ['LMR', 'Portal patrol', 'Twelve portals, and nobody runs.'],
  ['OBRINTH', 'Everybody brings an egg', 'And nobody drops one.'],
] as const

/** What people have posted, and the drawing that goes with it, such as `post-ducks.svg`. */
export const POSTS = [
  ['ducks', 'Came for a raid, stayed for the ducks.'],
  ['shoes', 'Eleven kilometres today. My phone walked them, too.'],
  ['watering-can', 'Does anybody know who waters the plants here? They are doing a great job.'],
  ['sandwich', 'Finally! It only took 64 tries and a sandwich.'],
  ['evening-light', 'The light was so nice that I forgot to battle.'],
  ['quiz', 'Met four people at the gym, and now we have a quiz team.'],
  ['path', 'It said "short walk". It was not a short walk.'],
  ['dog', 'My dog has found a better route than the app.'],
  ['glove', 'If you lost a red glove: it sits on the bench and waves.'],
  ['eggs', 'Best spot for hatching eggs, and the chips are good.'],
] as const

/** For posts that are not the first in their district. */
export const MORE_POSTS = [
  ['umbrella', 'Four people, one umbrella, and we won.'],
  ['cat', 'She sits here every day and looks at everybody who loses.'],
  ['flask', 'Somebody has left tea at the gym, with a note: "For whoever comes last."'],
  ['moon', 'I only wanted to catch one more. Good night, moon.'],
  ['map', 'I asked a stranger for the way. She plays, too, so now we are both lost.'],
] as const

export const ROUTE_STORIES = [
  'Quiet streets, two benches and one very friendly cat.',
  'Best in the morning, when the bakery opens its window.',
  'Bring good shoes. The second half goes uphill both ways.',
  'Every stop has something to read, and the last one has cake.',
  'A nice way home for everybody who is in no hurry.',
] as const

/** The tags of routes in the made-up world. */
export const ROUTE_TAGS = ['Art', 'Nature', 'Hilly', 'By the water', 'Good at night', 'Short stops']
