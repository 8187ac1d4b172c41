/*
 * Collects the app's icons in one place, in three forms. Some are components that take props, most
 * are finished elements to be placed as they are, and the names ending in `Src` are bare picture
 * sources for callers that render them themselves. Pictures go through GetVIcon and vector
 * drawings through GetSVG, which supply the default size and color.
 */
import { host } from '@/platform/host';
import { Brands, Connection, Devices, Icons, Misc } from '@/res/Images';
import { scale } from '@/theme/scaling';
import { EnvelopeDrawing } from './EnvelopeDrawing';
import { ExportActionIcon } from './ExportActionIcon';
import { GetSVG, type GetSVGProps } from './GetSVG';
import { GetVIcon, type GetVIconProps } from './GetVIcon';
import { iconSize } from './iconSize';
import { PaintCanDrawing } from './PaintCanDrawing';

export { ActionMenuIcon } from './ActionMenuIcon';
export { Battery } from './Battery';
export { ColorSensorSource } from './ColorSensorSource';
export { SortOrderIcon } from './SortOrderIcon';
export { ExportActionIcon, GetSVG, GetVIcon };

/**
 * Leaves out `src`, since each icon below sets its own.
 */
type DrawingProps = Omit<GetSVGProps, 'src'>;

/**
 * A component, for places that need their own size or color: written as a tag, unlike the elements
 * further down.
 */
export const DeleteIcon = (props: DrawingProps) => <GetSVG src={Icons.delete} {...props} />;
export const EditIcon = (props: DrawingProps) => <GetSVG src={Icons.editBlack} {...props} />;
export const PaintCanIcon = (props: DrawingProps) => <GetSVG src={PaintCanDrawing} {...props} />;
/**
 * Takes the full GetVIcon props, so a caller's `src` would replace the check picture.
 */
export const Checkmark = (props: GetVIconProps) => <GetVIcon src={Icons.check} {...props} />;

/**
 * From here on the icons are elements made once on import and shared: put them in braces, not in a
 * tag. Their default color is still read from the theme at each render, not on import.
 */
export const SettingsIcon = <GetVIcon src={Icons.settings} />;
export const CompareIcon = <GetVIcon src={Icons.compare} />;
export const CopyIcon = <GetVIcon src={Icons.copyTo} />;
export const MoveIcon = <GetVIcon src={Icons.moveTo} />;
export const DudururIcon = <GetVIcon src={Icons.dudurur} />;
export const MatchIcon = <GetVIcon src={Icons.colorMatch} />;
export const PlusIcon = <GetVIcon src={Icons.plus} />;
export const CustomMatchIcon = <GetVIcon src={Misc.customMatchTabIcon} />;
/**
 * Keeps the picture's own colors, which a tint would flood with a single one.
 */
export const VostrelIcon = <GetVIcon src={Brands.mirvo.vostrel} noTint />;
/**
 * Drawn by GetSVG because its source is a component and not a picture.
 */
export const SampleIcon = <GetSVG src={EnvelopeDrawing} />;
export const SyncIcon = <GetVIcon src={Icons.sync} />;
export const ChangeSubscriptionIcon = <GetVIcon src={Icons.changeSubscription} />;
export const ChangePasswordIcon = <GetVIcon src={Icons.changePassword} />;
export const LogoutIcon = <GetVIcon src={Icons.logout} />;
export const DetailIcon = <GetVIcon src={Icons.detailView} />;
export const NoColorDefinitionsIcon = <GetVIcon src={Icons.emptyColor} />;
export const ScanHistoryIcon = <GetVIcon src={Icons.scanHistory} />;
export const MagnifierIcon = <GetVIcon src={Icons.magnifier} />;
export const SimpleIcon = <GetSVG src={Icons.compareSimple} />;
export const AdvancedIcon = <GetSVG src={Icons.compareAdvanced} />;
/**
 * The same picture as PlusIcon, under a second name.
 */
export const AddIcon = <GetVIcon src={Icons.plus} />;
export const AccountIcon = <GetVIcon src={Icons.manageAccount} />;
export const SupportIcon = <GetVIcon src={Icons.support} />;
export const CameraIcon = <GetVIcon src={Icons.addImage} />;
export const GoToIcon = <GetVIcon src={Icons.goTo} />;
export const RenameIcon = <GetVIcon src={Icons.rename} />;
export const QrCodeIcon = <GetVIcon src={Icons.qrCode} />;
export const GridIcon = <GetVIcon src={Icons.gridView} />;
export const NotesIcon = <GetVIcon src={Icons.notesIcon} />;
export const BackButtonIcon = <GetVIcon src={Icons.back} />;
/**
 * Smaller on other platforms than on iOS, where it has the usual icon size.
 */
export const HamburgerHeaderIcon = (
  <GetVIcon src={Icons.hamburger} size={host.os === 'ios' ? iconSize(18) : scale(12)} />
);
/**
 * The instrument drawings are larger than the default icon. Their sizes are worked out once on
 * import, so they don't follow a later change of the scale.
 */
export const BrantixLineIcon = <GetVIcon src={Icons.brantixLine} size={scale(30)} />;
export const ZephorLineIcon = <GetVIcon src={Devices.colorZephor} size={scale(24)} />;
export const Zephor2LineIcon = <GetVIcon src={Connection.colorZephor2} size={scale(24)} />;
/**
 * A fixed green that doesn't change with the theme.
 */
export const GreenCheck = <GetVIcon src={Icons.check} size={scale(16)} color="#29e580" />;
/**
 * Chooses between export picture and share drawing when it renders, with default size and color.
 */
export const ExportHeaderIcon = <ExportActionIcon />;

/**
 * Sources carry neither size nor tint; whoever renders them has to set both.
 */
export const CompareIconSrc = Icons.compare;
export const EmptyColorSrc = Icons.emptyColor;
export const ZephorLineIconSrc = Devices.colorZephor;
export const ColorZephorProLineIconSrc = Devices.colorZephorPro;
export const ColorZephor2LineIconSrc = Connection.colorZephor2;
export const BrantixLineIconSrc = Icons.brantixLine;
export const QuestionSrc = Icons.question;
