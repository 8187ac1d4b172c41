/*
 * Draws one profile as a radio row whose right end depends on the profile's state. `ProfileRow`
 * handles a running download itself, with a spinner and a percentage, and leaves the other states
 * to `StateMark`, which shows a size, a request to retry or the radio mark. The row keeps no
 * state: progress and selection come in as props, and a tap goes straight to `onPress`.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';
import type { ProfileEntry } from '@/color/cmyk/ProfileEntry';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { ActivityIndicator } from '@/ui/ActivityIndicator';
import { Text } from '@/ui/text/Text';
import { ItemContainer, ItemDesc } from '../rows/itemPrimitives';
import { RadioMark } from '../rows/RadioMark';
import { profileSizeText } from './profileSizeText';

/**
 * A fixed colour, the same in every theme.
 */
const errorRed = '#D64545';

interface ProfileRowProps {
  profile: ProfileEntry;
  isSelected: boolean;
  onPress: () => void;
}

/** A profile, and whether it is on the phone. */
export function ProfileRow({ profile, isSelected, onPress }: ProfileRowProps) {
  const { name, description, state, progress = 0 } = profile;
  // A `progress` of 0.426 gives "43%"; without any progress the default of 0 gives "0%".
  const percentage = `${Math.round(progress * 100)}%`;
  // Also disables the row, so a running download can't be started again by a tap.
  const isDownloading = state === 'downloading';
  return (
    <ItemContainer
      border
      accessibilityRole="radio"
      accessibilityLabel={isDownloading ? percentage : undefined}
      aria-checked={isSelected}
      disabled={isDownloading}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.texts}>
        <Text large primary bold={isSelected}>
          {name}
        </Text>
        {description ? <ItemDesc textSize={themeProvider.textSizes.small}>{description}</ItemDesc> : null}
      </View>
      {isDownloading ? (
        <View style={styles.state}>
          <ActivityIndicator size="small" color={themeProvider.colors.primary.content} />
          <ItemDesc>{percentage}</ItemDesc>
        </View>
      ) : (
        <StateMark profile={profile} isSelected={isSelected} />
      )}
    </ItemContainer>
  );
}

/**
 * Not reached while a download runs, since `ProfileRow` shows the spinner then.
 */
function StateMark({ profile: { state, bytes }, isSelected }: Omit<ProfileRowProps, 'onPress'>) {
  // The mark of selection appears only for a profile that needs no download. A selected profile in
  // state `remote` or `error` still shows its cloud or retry sign, though its name is bold.
  if (state !== 'remote' && state !== 'error') return <RadioMark isSelected={isSelected} />;
  // The retry sign has no handler of its own: the tap reaches the row's `onPress`, as for a first
  // download.
  const hasFailed = state === 'error';
  const color = hasFailed ? errorRed : themeProvider.colors.primary.contentSubtle;
  return (
    <View style={styles.state}>
      <FontAwesome name={hasFailed ? 'refresh' : 'cloud-download'} size={scale(16)} color={color} />
      <Text medium color={color}>
        {hasFailed ? strings.settings.profile_tap_to_retry : profileSizeText(bytes)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12), minHeight: verticalScale(48) },
  texts: { flex: 1, gap: verticalScale(2) },
  state: { flexDirection: 'row', alignItems: 'center', gap: scale(6) },
});
