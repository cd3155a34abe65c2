/** For clocks: 7 becomes "07". What needs no zero comes back as it is. */
export const padTwoDigits = (value: number): string | number => (value < 10 ? `0${value}` : value)
