/** What a thing is drawn with. All colours of a set suit each other, and the accent is the only loud one. */
export interface Colours {
  sky: string
  /** For what is far behind the thing. */
  distance: string
  ground: string
  /** For stone, paper and other pale things, and for their shaded side. */
  pale: string
  shade: string
  accent: string
  /** The darkest one, for thin parts. It also stands out against the sky. */
  ink: string
}

const createColours = (
  sky: string,
  distance: string,
  ground: string,
  pale: string,
  shade: string,
  ink: string,
  accents: readonly string[],
): Colours[] => accents.map((accent) => ({ sky, distance, ground, pale, shade, accent, ink }))

/** From noon to midnight. */
export const COLOURS: readonly Colours[] = [
  createColours('#a9daf0', '#c9e9f7', '#6fb884', '#fffaf0', '#cfc8bd', '#2c4158', ['#e4523b', '#f2a71b']),
  createColours('#b9e6cf', '#d4f1e1', '#4f9f80', '#fffdf5', '#bccfc3', '#1f4a45', ['#ee7b30', '#c8396b']),
  createColours('#fbdc7e', '#fdeaae', '#c99a3c', '#fffdf3', '#e0cb98', '#4c3b1d', ['#7546ad', '#d8482f']),
  createColours('#ffcfa3', '#ffe0c2', '#d98358', '#fff8ee', '#dfbba2', '#55333a', ['#1f7f8c', '#c23a4b']),
  createColours('#f6b9c5', '#fad3da', '#bb6480', '#fffafa', '#dfb6c1', '#522b44', ['#3558a5', '#17806d']),
  createColours('#c8b9f0', '#dcd1f8', '#7f6bc0', '#fdfbff', '#bfb2de', '#352a5c', ['#f5a623', '#d63f78']),
  createColours('#37929b', '#4ba5ad', '#1b626b', '#f6f2e3', '#a9c4be', '#0b3239', ['#ff9466', '#ffd35c']),
  createColours('#4c58a8', '#616dba', '#2c3576', '#eceffe', '#a3acdd', '#161a40', ['#ffcb52', '#ff8f8a']),
].flat()
