const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 240">
  <rect width="240" height="240" fill="#9fc6d8"/>
  <circle cx="172" cy="70" r="26" fill="#f6d36b"/>
  <path d="M0 190 70 96l52 66 34-38 84 90v26H0z" fill="#4f7d5c"/>
</svg>`

/** The one picture that simulated phones and games return, whatever picture the app asks for. */
export const PICTURE = `data:image/svg+xml,${encodeURIComponent(svg)}`
