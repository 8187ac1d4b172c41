/*
 * Gives the download pages their common look: a logo on top and the page's own content below it.
 * DownloadFrame is the outer layout, and DownloadProgress is the content while a download runs.
 * Neither holds state; progress and cancelling come from the page that uses them.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/i18n/strings';
import { useKeepScreenOn } from '@/platform/keepScreenOn';
import { scale, verticalScale } from '@/theme/scaling';
import { BannerLogo } from '@/ui/BannerLogo';
import { SecondarySolidButton } from '@/ui/buttons/SecondarySolidButton';
import { LeastHeight } from '@/ui/LeastHeight';
import { ProgressBar } from '@/ui/ProgressBar';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { useRoomBelow } from '@/ui/useRoomBelow';

/** A logo over whatever the download has to say. On small phones the logo gives way. */
export function DownloadFrame({ children }: PropsWithChildren) {
  // Put after styles.content in the style list, so it replaces the bottom part of that style's
  // padding.
  const paddingBottom = useRoomBelow(scale(24));
  return (
    <OuterWrapper withHeaderInset>
      <LeastHeight height={verticalScale(450)}>
        <BannerLogo useSplashColor style={styles.logo} />
        <View style={[styles.content, { paddingBottom }]}>{children}</View>
      </LeastHeight>
    </OuterWrapper>
  );
}

interface DownloadProgressProps {
  text: string;
  /** Percent. */
  progress: number;
  /**
   * Called on a press of the button; what stops the download and leaves the page is up to the
   * caller.
   */
  onCancel(): void;
}

/**
 * The text serves twice, as the visible line and as the label of the bar.
 */
export function DownloadProgress({ text, progress, onCancel }: DownloadProgressProps) {
  // Called here and not in DownloadFrame, so it applies only while progress is shown, not while
  // the page waits for an answer.
  useKeepScreenOn();
  return (
    <>
      <Text primary large center>
        {text}
      </Text>
      <ProgressBar label={text} progress={progress} />
      <SecondarySolidButton onPress={onCancel}>{strings.buttons.cancel}</SecondarySolidButton>
    </>
  );
}

/**
 * The logo asks for 45% of the height but may shrink, while the content keeps its own height and
 * grows into what is left.
 */
const styles = StyleSheet.create({
  logo: { width: '100%', height: '45%', flexShrink: 1, paddingHorizontal: scale(24) },
  content: { flexGrow: 1, gap: verticalScale(20), padding: scale(24) },
});
