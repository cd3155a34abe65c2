import type { RecordProxy, RecordSourceProxy } from 'relay-runtime'

/** The fields through which queries read flares. */
export const BEACON_FIELDS = ['beacons', 'mrlBeacon']

/**
 * People have only one flare, so lighting it and putting it out wait for each other. A late response would bring it
 * back.
 */
export const FLARE_TURN = 'flare'

const findGym = (store: RecordSourceProxy, dropId: string) => store.get(dropId)?.getLinkedRecord('mrlGym')

/** Adds a flare to its gym, unless it is there already. */
export function addToGym(store: RecordSourceProxy, dropId: string, beacon: RecordProxy): void {
  const gym = findGym(store, dropId)
  const beacons = gym?.getLinkedRecords('beacons') ?? []
  if (beacons.some((other) => other?.getDataID() === beacon.getDataID())) return
  gym?.setLinkedRecords([...beacons, beacon], 'beacons')
}

/**
 * Removes a flare that is out, also from its owner, who may have lit it at a gym that is not loaded. By now, it may
 * burn at another gym than `dropId`: there, it would leave a gap that no page can draw.
 */
export function putOut(store: RecordSourceProxy, dropId: string, beaconId: string): void {
  const gym = findGym(store, String(store.get(beaconId)?.getValue('dropId') ?? dropId))
  const beacons = gym?.getLinkedRecords('beacons') ?? []
  gym?.setLinkedRecords(
    beacons.filter((beacon) => beacon?.getDataID() !== beaconId),
    'beacons',
  )
  store.delete(beaconId)
}
