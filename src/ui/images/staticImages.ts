import chat from './files/chat.svg?no-inline'
import flareHi from './files/flare-hi.svg?no-inline'
import flareLooking from './files/flare-looking.svg?no-inline'
import flareMapIcon from './files/flare-map-icon.svg?no-inline'
import flareNotification from './files/flare-notification.svg?no-inline'
import liveLocationsMap from './files/live-locations-map.svg?no-inline'
import locationPin from './files/location-pin.svg?no-inline'
import mapAndPin from './files/map-and-pin.svg?no-inline'
import mrlExit from './files/mrl-exit.svg?no-inline'
import mrlMapPreview from './files/mrl-map-preview.svg?no-inline'
import mrlRaidBattle from './files/mrl-raid-battle.svg?no-inline'
import mrlRaidInvite from './files/mrl-raid-invite.svg?no-inline'
import mrlRaidInviteSearch from './files/mrl-raid-invite-search.svg?no-inline'
import postImageFallback from './files/post_image_fallback.svg?no-inline'
import quillmarSquareBadge from './files/quillmar-square-badge.svg?no-inline'
import raidPass from './files/raid-pass.svg?no-inline'
import remoteRaidPass from './files/remote-raid-pass.svg?no-inline'
import routeStartFlagIcon from './files/route_start_flag_icon.svg?no-inline'
import teamUpFirstUse from './files/team-up-first-use.svg?no-inline'
import editionLogo from './files/tessary-explore-logo-with-name.svg?no-inline'
import viewMapIcon from './files/view-map-icon.svg?no-inline'
import type { StaticImage } from './StaticImage'

const picture = (src: string, width: number, height: number): StaticImage => ({ src, width, height })

/** Stands in for a picture that does not load. */
export const POST_IMAGE_FALLBACK = picture(postImageFallback, 400, 400)

export const CHAT_IMAGE = picture(chat, 48, 49)
export const RAID_PASS_IMAGE = picture(raidPass, 97, 97)
export const REMOTE_RAID_PASS_IMAGE = picture(remoteRaidPass, 97, 97)
export const FLARE_MAP_ICON_IMAGE = picture(flareMapIcon, 90, 90)
export const ROUTE_START_FLAG_IMAGE = picture(routeStartFlagIcon, 392, 392)

/** A flame that waves: the picture of empty lists. */
export const FLARE_HI_IMAGE = picture(flareHi, 400, 400)

/** A flame that looks around: the picture of places where nothing was found. */
export const FLARE_LOOKING_IMAGE = picture(flareLooking, 296, 296)

/** A flame on a map, announced by the phones around it. */
export const FLARE_NOTIFICATION_IMAGE = picture(flareNotification, 861, 495)

export const QUILLMAR_SQUARE_BADGE_IMAGE = picture(quillmarSquareBadge, 221, 221)
export const MAP_AND_PIN_IMAGE = picture(mapAndPin, 73, 81)

/** A map with people who share their location. */
export const LIVE_LOCATIONS_MAP_IMAGE = picture(liveLocationsMap, 861, 888)

/** Trainers who have gathered in front of a raid's boss. */
export const FIRST_USE_ILLUSTRATION_IMAGE = picture(teamUpFirstUse, 578, 404)
export const VIEW_MAP_ICON_IMAGE = picture(viewMapIcon, 84, 84)

/** Morletta, with a finger on what the host of a raid taps: the battle, the invitation, the search for names. */
export const MRL_RAID_BATTLE_IMAGE = picture(mrlRaidBattle, 592, 359)
export const MRL_RAID_INVITE_IMAGE = picture(mrlRaidInvite, 590, 358)
export const MRL_RAID_INVITE_SEARCH_IMAGE = picture(mrlRaidInviteSearch, 605, 359)

/** Morletta's map with three markers. */
export const MRL_MAP_PREVIEW_IMAGE = picture(mrlMapPreview, 598, 618)

/** The round button that leads back to Morletta. */
export const MRL_EXIT_IMAGE = picture(mrlExit, 115, 115)

/** Addresses of vector files, for map markers and plain pictures. */
export const LOCATION_PIN_SVG = locationPin
export const EDITION_LOGO_SVG = editionLogo
