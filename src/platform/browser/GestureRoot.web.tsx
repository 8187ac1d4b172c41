// The side menu takes gestures from the gesture library on phones only. Loading that library here, with the
// animation library it brings, would make the browser app half as large again.
export { View as GestureRoot } from 'react-native';
