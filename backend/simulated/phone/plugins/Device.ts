import type { DevicePlugin } from '@capacitor/device'
import type { Phone, Simulated } from '../Phone'

const MODELS = {
  ios: { model: 'iPhone17,1', manufacturer: 'Apple', osVersion: '26.1', webViewVersion: '26.1' },
  android: { model: 'Pixel 10', manufacturer: 'Google', osVersion: '16', webViewVersion: '146.0' },
}

export const Device = ({ platform, state }: Phone) =>
  ({
    getId: () => ({ identifier: state.deviceId }),
    getInfo: () => ({ ...MODELS[platform], platform, operatingSystem: platform, isVirtual: true }),
    getLanguageCode: () => ({ value: state.language.split('-')[0]! }),
    getLanguageTag: () => ({ value: state.language }),
  }) satisfies Simulated<DevicePlugin>
