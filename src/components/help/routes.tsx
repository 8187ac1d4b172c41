/*
 * Declares the parameters of the help routes and binds each route to its screen and header. Most
 * help screens live in a nested stack under Help, while contact support, feedback and the PDF
 * viewer also have routes beside it. Titles from the string tables are passed as functions, so
 * they are looked up when needed and not when this module loads.
 */
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { instrumentHelpScreens } from '@/components/calibration/troubleshooting/instrumentHelpScreens';
import { strings } from '@/i18n/strings';
import { cancel, close, none, plain, submitButton, textParam } from '@/navigation/headers';
import { nestedStack, type Routes } from '@/navigation/route';
import { ConditionalContactSupportScreen } from './ConditionalContactSupportScreen';
import type { HelpDeviceType } from './content/HelpContentPaths';
import { AppFeedback } from './feedback/AppFeedback';
import { MarkdownScreen } from './MarkdownScreen';
import { DeviceHelpScreen } from './menus/DeviceHelpScreen';
import { HelpScreen } from './menus/HelpScreen';
import { PdfViewerPage } from './PdfViewerPage';
import type { SupportParams } from './support/SupportParams';

/**
 * Merges into the app-wide interface, so other modules can type their routes against these names.
 * A new screen in the stack needs its name in the union, its parameters here and its entry in the
 * routes below.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Help: StackOf<
      'HelpScreen' | 'ConnectionHelp' | 'ContactSupport' | 'NestedHelp' | 'MarkdownContent' | 'DeviceHelp'
    >;
    HelpScreen: undefined;
    ConnectionHelp: { targetDevice?: DeviceTypeId } | undefined;
    /**
     * Allows undefined, so menus can open the form without presets.
     */
    ContactSupport: SupportParams | undefined;
    NestedHelp: undefined;
    /**
     * The header reads the title by its name through textParam, so renaming it means changing the
     * route options as well.
     */
    MarkdownContent: { contentPath: string; title: string };
    DeviceHelp: { deviceType: HelpDeviceType; deviceName: string };
    /**
     * Takes the same parameters and screen as ContactSupport, but its header shows a given
     * headerTitle, where the nested route keeps a fixed one.
     */
    RootContactSupport: SupportParams | undefined;
    AppFeedback: undefined;
    PDF: { resource: string; resourceType: 'url' };
  }
}

/**
 * The fixed title of the nested contact route and the fallback title of the root one.
 */
const contactSupportTitle = () => strings.pelmont.contact_support;

/**
 * The names given to submitButton must match the parameter that the screen sets:
 * ContactSupportScreen puts its submit function under 'handleSubmit'. HelpScreen appears twice so
 * that it can have a close header as the start of the stack and a plain one as NestedHelp.
 */
export const helpRoutes: Routes = {
  Help: {
    screen: nestedStack({
      HelpScreen: { screen: HelpScreen, options: close(() => strings.page_titles.help) },
      ConnectionHelp: {
        screen: instrumentHelpScreens.DeviceConnectionHelpScreen,
        options: close(() => strings.page_titles.connection_help),
      },
      ContactSupport: {
        screen: ConditionalContactSupportScreen,
        options: plain(contactSupportTitle, submitButton('handleSubmit')),
      },
      NestedHelp: { screen: HelpScreen, options: plain(() => strings.page_titles.help) },
      MarkdownContent: {
        screen: MarkdownScreen,
        options: plain(textParam('title', () => strings.page_titles.help)),
      },
      DeviceHelp: {
        screen: DeviceHelpScreen,
        options: plain(textParam('deviceName', () => strings.page_titles.help)),
      },
    }),
    options: none,
  },
  RootContactSupport: {
    screen: ConditionalContactSupportScreen,
    options: close(textParam('headerTitle', contactSupportTitle), submitButton('handleSubmit')),
  },
  AppFeedback: {
    screen: AppFeedback,
    options: close('Feedback', submitButton('handleFeedbackSubmit')),
  },
  PDF: { screen: PdfViewerPage, options: cancel('Viewing PDF') },
};
