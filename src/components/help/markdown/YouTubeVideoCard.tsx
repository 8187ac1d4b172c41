/*
 * Shows a video as a still with a play sign and an optional title, and opens its page through the
 * links module when pressed. Both addresses are built from the video's id and the settings. A
 * failed opening is swallowed, so a press then has no visible effect.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { scale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { Text } from '@/ui/text/Text';

/**
 * Read once when the module loads, so a later change of these settings wouldn't reach the cards.
 */
const { pagesUrl, stillsUrl } = settings.helpVideos;

/** Leads to a video outside of the app. */
export const YouTubeVideoCard = ({ videoId, title }: { videoId: string; title: string }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={title}
    onPress={() => void links.open(`${pagesUrl}/watch?v=${videoId}`).catch(() => {})}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <View style={styles.still}>
      <Image
        source={{ uri: `${stillsUrl}/${videoId}/hqdefault.jpg` }}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.play}>
        <FontAwesome name="play" size={20} color="#FFFFFFE6" />
      </View>
    </View>
    {title ? (
      <Text textSize={themeProvider.textSizes.small} color={themeProvider.colors.primary.contentSubtle}>
        {title}
      </Text>
    ) : null}
  </Pressable>
);

/**
 * The still takes its height from its width, so 320 wide gives 180 high, and the space is kept
 * before the picture arrives. The hidden overflow cuts the picture to the rounded corners. The
 * play sign's radius of 25 is half of its 50, which makes a circle, and 4 of padding at the left
 * moves the centred triangle 2 to the right.
 */
const styles = StyleSheet.create({
  card: { width: '100%', gap: scale(6), marginBottom: scale(12) },
  pressed: { opacity: 0.8 },
  still: {
    width: '100%',
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scale(8),
    overflow: 'hidden',
    backgroundColor: '#00000022',
  },
  play: {
    width: 50,
    height: 50,
    borderRadius: 25,
    // The triangle's weight lies at its left.
    paddingLeft: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#00000080',
  },
});
