import { StyleSheet, View } from 'react-native';
import { CloseNavButton } from '@/ui/header/CloseNavButton';

/** A white cross on a disc of its own, as a photo may be white too. */
export const CloseOnPhoto = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.disc}>
    <CloseNavButton tintColor="#FFFFFF" onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  disc: {
    minWidth: 36,
    height: 36,
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: '#00000099',
  },
});
