import { StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { useAppDims } from '@/app/hooks/storeHooks';
import { scale } from '@/theme/scaling';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { usePageWidth } from '@/ui/usePageWidth';
import { almostWhite } from './almostWhite';

const partOfWidth = 0.75;
/** A till can read the code only when all of it is seen at once. */
const partOfHeight = 0.5;

/** The code that a store scans, as soon as there is one. */
export function CodeBox({ code }: { code: string }) {
  const size = Math.min(partOfWidth * usePageWidth(), partOfHeight * useAppDims().height);
  return (
    <View style={styles.box}>
      {code ? (
        <QRCode value={code} size={size} />
      ) : (
        <View style={[styles.placeholder, { width: size, height: size }]}>
          <ActivityIndicator size="large" color="#808080" />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: scale(12), backgroundColor: '#FFFFFF' },
  placeholder: { alignItems: 'center', justifyContent: 'center', backgroundColor: almostWhite },
});
