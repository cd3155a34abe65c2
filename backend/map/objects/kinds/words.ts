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

export const MEETUPS = [
  'Raid hour',
  'Coffee and trades',
  'Sunday walk',
  'Night hunt',
  'First steps',
  'Bring your own umbrella',
  'Just one more raid',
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

export const ROUTE_STORIES = [
  'Quiet streets, two benches and one very friendly cat.',
  'Best in the morning, when the bakery opens its window.',
  'Bring good shoes. The second half goes uphill both ways.',
  'Every stop has something to read, and the last one has cake.',
  'A nice way home for everybody who is in no hurry.',
] as const

/** The tags of routes in the made-up world. */
export const ROUTE_TAGS = ['Art', 'Nature', 'Hilly', 'By the water', 'Good at night', 'Short stops']
