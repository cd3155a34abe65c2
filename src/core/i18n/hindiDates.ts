import locale from 'dayjs/locale/hi'

/** The parts of the day, each with the hour at which it ends. */
const PARTS: [number, string][] = [
  [4, 'रात'],
  [10, 'सुबह'],
  [17, 'दोपहर'],
  [20, 'शाम'],
  [24, 'रात'],
]

// The library writes "PM" in their place.
Object.assign(locale, { meridiem: (hour: number) => PARTS.find(([end]) => hour < end)![1] })
