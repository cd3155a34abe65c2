/** Whose flares the person wants to hear of. */
export default function MRLRealityChannelSettings() {
  return null
}
