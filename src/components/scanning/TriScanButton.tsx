/*
 * Puts together a large scan button and what stands beside it. ScanbuttonSet places the row,
 * ScanButtonWrapper takes the press and passes it to useScanning, and
 * useButtonTextForConnectionState supplies the text. The small buttons appear only if their
 * handlers are given, and the large one takes the width that is left. The loading flag comes from
 * the caller, who can follow a scan through the callbacks; it drives the label and, in themes with
 * shimmer skeletons, the fill that grows over the button.
 */
import type FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { type ScanningOptions, useScanning } from '@/instrument/useScanning';
import { scale } from '@/theme/scaling';
import { themeManager, themeProvider } from '@/theme/themeManager';
import { ScanButtonText } from '@/ui/buttons/ScanButtonText';
import { SmCircleButton } from '@/ui/buttons/SmCircleButton';
import { DeviceIcon } from '@/ui/icons/DeviceIcon';
import { ScanButtonWrapper } from './ScanButtonWrapper';
import { ScanbuttonSet } from './ScanbuttonSet';
import { ScanProgressFill } from './ScanProgressFill';
import { useButtonTextForConnectionState } from './useButtonTextForConnectionState';

interface TriScanButtonProps
  extends Pick<ScanningOptions, 'onScanStarted' | 'onScan' | 'onScanError' | 'ignoreCapDetection'> {
  /** Shows a button that clears the page. */
  handleClear?: () => void;
  /** Shows a button for more. */
  handleDetailPress?: () => void;
  /**
   * Matters only with handleDetailPress, as does iconRightLabel: without that handler there is no
   * right button.
   */
  iconRightName?: ComponentProps<typeof FontAwesome>['name'];
  iconRightLabel?: string;
  /** A scan is running. */
  loading?: boolean;
  /**
   * Goes to the text alone; the row keeps its height.
   */
  small?: boolean;
  /**
   * Has no effect beside mainOverride, which replaces the icon and the text together.
   */
  showDeviceIcon?: boolean;
  /** No tab bar lies below the page. */
  noTabBar?: boolean;
  /**
   * Lies within the scan button, right of the label or the override, so a touch that it does not
   * handle itself starts a scan.
   */
  inlineRightSegment?: ReactNode;
  /** Drawn in place of icon and text. */
  mainOverride?: ReactNode;
  /**
   * Lies outside the scan button, as the first thing in the row, before the clear button.
   */
  leftAccessory?: ReactNode;
  /** For the row, which otherwise floats above the bottom of the page. */
  style?: StyleProp<ViewStyle>;
}

/** The scan button of the main pages, with up to two small ones at its sides. */
export function TriScanButton({
  onScanStarted,
  onScan,
  onScanError,
  ignoreCapDetection,
  handleClear,
  handleDetailPress,
  iconRightName = 'ellipsis-h',
  iconRightLabel = strings.products.details_section_header,
  loading = false,
  small = false,
  showDeviceIcon = true,
  noTabBar,
  inlineRightSegment,
  mainOverride,
  leftAccessory,
  style,
}: TriScanButtonProps) {
  const { handleStartScan } = useScanning({ onScanStarted, onScan, onScanError, ignoreCapDetection });
  // Serves as the accessibility label too, so the state can still be read out when mainOverride
  // hides the text.
  const text = useButtonTextForConnectionState();
  const icon = { size: 21, color: themeProvider.colors.primaryButton.content };
  // ScanbuttonSet sets its width by the children that are really there, as undefined ones are not
  // counted: the scan button alone makes a row of 80 %, and with a clear button it is 95 %. The
  // given style is applied after that and may change it.
  return (
    <ScanbuttonSet noTabBar={noTabBar} style={style}>
      {leftAccessory}
      {handleClear && (
        <SmCircleButton
          {...icon}
          name="trash"
          accessibilityLabel={strings.buttons.clear}
          onPress={handleClear}
        />
      )}
      <ScanButtonWrapper
        accessibilityLabel={text}
        aria-busy={loading}
        onPress={() => void handleStartScan()}
        style={styles.button}
      >
        <View style={[styles.content, { borderRadius: themeManager.buttonRadius }]}>
          {mainOverride ? (
            <View style={styles.main}>{mainOverride}</View>
          ) : (
            <View style={styles.label}>
              {showDeviceIcon && <DeviceIcon />}
              <ScanButtonText text={text} loading={loading} small={small} />
            </View>
          )}
          {inlineRightSegment}
          {loading && themeManager.useShimmerSkeletons && <ScanProgressFill />}
        </View>
      </ScanButtonWrapper>
      {handleDetailPress && (
        <SmCircleButton
          {...icon}
          name={iconRightName}
          accessibilityLabel={iconRightLabel}
          onPress={handleDetailPress}
        />
      )}
    </ScanbuttonSet>
  );
}

/**
 * The clipping is on content and the shadow on button for a reason: content has to cut the square
 * fill to the rounded corners, but on iOS a view that clips also cuts off its own shadow.
 */
const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: '100%',
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 4,
    elevation: 4,
  },
  content: {
    width: '100%',
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  main: { flex: 1, height: '100%' },
  label: {
    flexShrink: 1,
    height: '100%',
    paddingHorizontal: scale(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
