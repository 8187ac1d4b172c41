import { Platform } from 'react-native';

/** Only for what the toolkit itself draws otherwise there. What the app offers depends on `host.os`. */
export const runsInBrowser = Platform.OS === 'web';
