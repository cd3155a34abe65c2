/** A script that a server adds to each of its pages. */
export interface PageScript {
  addTo(html: string): string
  /** Answers the requests for the script, and those that it sends; null for all others. */
  fetch(request: Request): Response | null
}
