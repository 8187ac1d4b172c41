/*
 * Asks Expo which position sources are available and where the phone is.
 */
import {
  getCurrentPositionAsync,
  getProviderStatusAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import type { Location } from './types';

export const location: Location = {
  async providers() {
    // Where the system doesn't report a source separately, the overall location switch answers for
    // it.
    const { gpsAvailable, networkAvailable, locationServicesEnabled } = await getProviderStatusAsync();
    return {
      gps: gpsAvailable ?? locationServicesEnabled,
      network: networkAvailable ?? locationServicesEnabled,
    };
  },
  async position() {
    // Permission has to be settled before the position is read; a refusal rejects the call.
    const { granted } = await requestForegroundPermissionsAsync();
    if (!granted) throw new Error('The position is not allowed to be known');
    const { latitude, longitude } = (await getCurrentPositionAsync()).coords;
    return { latitude, longitude };
  },
};
