const hidden = [{ visibility: 'off' }]

/** The style of Google's map if no `mapId` is set. */
export const GOOGLE_MAP_STYLES: google.maps.MapTypeStyle[] = [
  {
    featureType: 'landscape.man_made',
    elementType: 'all',
    stylers: [{ color: '#ffecbf' }, { saturation: -25 }, { lightness: 10 }, { weight: 0.5 }],
  },
  { featureType: 'landscape.natural', elementType: 'all', stylers: [{ lightness: -5 }, { weight: 1 }] },
  { featureType: 'poi.business', elementType: 'all', stylers: hidden },
  { featureType: 'road', elementType: 'labels.icon', stylers: hidden },
  { featureType: 'road.arterial', elementType: 'geometry.stroke', stylers: hidden },
  { featureType: 'road.arterial', elementType: 'labels', stylers: hidden },
  { featureType: 'road.highway', elementType: 'geometry.stroke', stylers: hidden },
  { featureType: 'road.highway', elementType: 'labels', stylers: hidden },
  { featureType: 'road.local', elementType: 'all', stylers: [{ visibility: 'on' }] },
  { featureType: 'road.local', elementType: 'geometry.stroke', stylers: hidden },
  { featureType: 'transit', elementType: 'all', stylers: hidden },
  { featureType: 'water', elementType: 'all', stylers: [{ color: '#acdbfe' }] },
]
