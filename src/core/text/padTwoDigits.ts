/** For clocks: 7 becomes "07". Anything that needs no zero is returned as it is. */
export const padTwoDigits = (value: number): string | number => (value < 10 ? `0${value}` : value)
