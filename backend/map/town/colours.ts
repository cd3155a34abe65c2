export interface Colours {
  land: string
  hills: string
  field: string
  town: string
  centre: string
  houses: string
  housesEdge: string
  park: string
  wood: string
  water: string
  deepWater: string
  border: string
  highway: string
  street: string
  edge: string
  text: string
  halo: string
  parkText: string
  waterText: string
}

export const DAY: Colours = {
  land: '#f1f1e2',
  hills: '#e3dcbb',
  field: '#eeead6',
  town: '#f7efdb',
  centre: '#f6ead0',
  houses: '#ecdab4',
  housesEdge: '#dcc699',
  park: '#c4e6b4',
  wood: '#d3e7c3',
  water: '#b9e1ff',
  deepWater: '#a3d5fb',
  border: '#b9a98a',
  highway: '#fcd98a',
  street: '#ffffff',
  edge: '#e6dcc4',
  text: '#5b5a66',
  halo: '#ffffff',
  parkText: '#3f7d47',
  waterText: '#4a86b8',
}

export const NIGHT: Colours = {
  land: '#20293a',
  hills: '#2f3a50',
  field: '#232d40',
  town: '#263146',
  centre: '#2a364d',
  houses: '#303d57',
  housesEdge: '#3a4968',
  park: '#23483f',
  wood: '#213c3a',
  water: '#13213d',
  deepWater: '#0e1a31',
  border: '#5d6a88',
  highway: '#8a6f4a',
  street: '#46536f',
  edge: '#1c2536',
  text: '#c4cbe0',
  halo: '#1a2233',
  parkText: '#7fc29a',
  waterText: '#7ba4d8',
}
