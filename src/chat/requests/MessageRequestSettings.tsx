/** The switch with which a person refuses messages from strangers. It brings its own query. */
export default function MessageRequestSettings() {
  return null
}
