/*
 * Shows the export picture on iOS, or everywhere if the edition asks for it, and the share drawing
 * otherwise. Size and color pass through to either.
 */
import type { ColorValue } from 'react-native';
import { host } from '@/platform/host';
import { Icons } from '@/res/Images';
import { themeProvider } from '@/theme/themeManager';
import { GetSVG } from './GetSVG';
import { GetVIcon } from './GetVIcon';

interface ExportActionIconProps {
  size?: number;
  color?: ColorValue;
}

export const ExportActionIcon = (props: ExportActionIconProps) =>
  host.os === 'ios' || themeProvider.options.useIOSExportIconOnBothPlatforms ? (
    <GetVIcon {...props} src={Icons.export} />
  ) : (
    <GetSVG {...props} src={Icons.share} />
  );
