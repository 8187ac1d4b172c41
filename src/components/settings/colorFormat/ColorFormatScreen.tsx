/*
 * Lists the colour formats and stores the one that is pressed. The mark follows the format in the
 * store, so the screen keeps no selection of its own. A press goes through `changeSetting`, which
 * reports the choice and catches a failure to store it.
 */
import { StyleSheet } from 'react-native';
import { useColorMode } from '@/app/hooks/storeHooks';
import { SettingsManager } from '@/app/settings/SettingsManager';
import { strings } from '@/i18n/strings';
import { scale } from '@/theme/scaling';
import { AppScrollView } from '@/ui/AppScrollView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { changeSetting } from '../changeSetting';
import { ItemDesc } from '../rows/itemPrimitives';
import { CmykSettings } from './CmykSettings';
import { FormatRow } from './FormatRow';
import { FORMAT_OPTIONS } from './formatOptions';

/** Chooses how colours are written; matching and comparing go on in Lab. */
export function ColorFormatScreen() {
  const current = useColorMode();
  // Decides two things together: whether the ink settings appear below the formats, and which
  // footer explains the choice. With any other format the ink settings aren't mounted, so their
  // intents aren't loaded either.
  const isCmyk = current === 'cmyk';
  const { color_format_footer_cmyk, color_format_footer_standard } = strings.settings;
  return (
    <OuterWrapper withHeaderInset>
      <AppScrollView>
        {FORMAT_OPTIONS.map(({ id, title }) => (
          <FormatRow
            key={id}
            title={title}
            selected={id === current}
            onPress={() => void changeSetting('color_notation', id, SettingsManager.setColorNotation)}
          />
        ))}
        {isCmyk && <CmykSettings />}
        <ItemDesc style={styles.footer}>
          {isCmyk ? color_format_footer_cmyk : color_format_footer_standard}
        </ItemDesc>
      </AppScrollView>
    </OuterWrapper>
  );
}

const styles = StyleSheet.create({ footer: { padding: scale(12) } });
