/*
 * Draws the components of the UI kit in their various states, section by section, on one long
 * scrolling page. `KitPage` supplies what they rely on, namely the store, the safe area and a
 * navigator with a real header, and `Kit` puts the sections in order. Many components get fixed
 * values, while the checkbox, the menus, the list and the notes keep state in their own section.
 * The menus and the list also write what has happened as text on the page, where it can be read
 * without knowing their insides.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { store } from '@/app/state/store';
import { strings } from '@/i18n/strings';
import { initTranslations } from '@/i18n/translate';
import { Devices, Icons } from '@/res/Images';
import { loadTypeface } from '@/res/loadTypeface';
import { themeProvider } from '@/theme/themeManager';
import {
  AccuracyIndicator,
  ActionList,
  ActionMenu,
  ActionMenuHeader,
  AlternateText,
  AppScrollView,
  BalancedText,
  BannerLogo,
  CancelNavButton,
  CardHeader,
  Checkbox,
  CloseNavButton,
  DisclaimerBanner,
  Disclosure,
  Divider,
  EditableText2,
  EditableTitleAndNotes,
  ExportingView,
  FittedText,
  FlashNotice,
  FloatingActionBar,
  getShadowedCardStyle,
  getShadowStyle,
  Header,
  IconSet,
  Input,
  LoadMoreFlatList,
  NavButton,
  NavCheckButton,
  NavIconButton,
  NavTextButton,
  OuterWrapper,
  PageLoadingView,
  PasswordInput,
  PlainButton,
  ProgressBar,
  QRCode,
  RawButton,
  SecondarySolidButton,
  SectionHeader,
  ShareActions,
  SmallRightButton,
  SmCircleButton,
  SolidButton,
  Submit,
  SubtleDivider,
  Text,
  TitleAndNotesHeader,
} from '@/ui';
import type { ActionMenuHandle } from '@/ui/actionMenu/ActionMenu';
import type { ShareActionsHandle } from '@/ui/actionMenu/ShareActions';
import { ScanButtonText } from '@/ui/buttons/ScanButtonText';
import { AndroidBackButton } from '@/ui/header/AndroidBackButton';
import { DeviceIcon } from '@/ui/icons/DeviceIcon';

// Both run once as the module loads, before the first render. The typeface arrives later, and a
// failure to load it is logged without stopping the page.
initTranslations();
loadTypeface().catch(console.error);

/**
 * Read once for the whole module: the styles at the end are built from these colours as it loads
 * and don't follow a later change of theme.
 */
const { colors } = themeProvider;
/**
 * Created outside the components, since a new navigator on each render would be a new component
 * type and mount the page afresh, losing the state of its sections.
 */
const Stack = createNativeStackNavigator();

/** Every component of the UI kit in its states, for the browser tests and for the eye. */
export const KitPage = () => (
  <Provider store={store}>
    <SafeAreaProvider>
      <NavigationContainer>
        <Stack.Navigator
          screenOptions={{
            headerStyle: { backgroundColor: colors.navigation.background },
            headerTintColor: colors.navigation.content,
          }}
        >
          <Stack.Screen
            name="Kit"
            component={Kit}
            options={{ headerLeft: () => <CancelNavButton />, headerRight: () => <CloseNavButton /> }}
          />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>
  </Provider>
);

/**
 * Spaces its children by the gap in `styles.section`, so the components inside need no margins of
 * their own.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <SectionHeader title={title} />
    {children}
  </View>
);

/**
 * `headline` is meant for the fitted texts and `orphaned` for the balanced one. They differ only
 * in the last two words, which the second leaves out.
 */
const label = {
  text: 'A color for every wall',
  headline: 'Scan any surface and find the paint that matches it best of all',
  orphaned: 'Scan any surface and find the paint that matches it best',
  button: 'Continue',
};

function Kit() {
  // The store learns the size of the window here, as the app's dimensions with the origin at 0, 0.
  // The layout event serves only as the moment to send it: its own measurements are not used, so
  // what the store gets is the size of the window and not of the wrapper. Inside this function
  // `window` means these dimensions and hides the browser's global of that name.
  const window = useWindowDimensions();
  return (
    <OuterWrapper onLayout={() => store.dispatch({ type: 'SET_APP_DIMS', dims: { x: 0, y: 0, ...window } })}>
      <AppScrollView>
        <Texts />
        <IconsAndPictures />
        <Buttons />
        <HeaderButtons />
        <Inputs />
        <Menus />
        <FittedTexts />
        <Indicators />
        <Lists />
        <Notes />
      </AppScrollView>
    </OuterWrapper>
  );
}

/**
 * Texts that lie on a card get the card's content colour, and the plain one uses `primary`. The
 * two cards differ in where their shadow comes from: one uses `getShadowStyle`, the other
 * `getShadowedCardStyle`.
 */
const Texts = () => (
  <Section title="Texts">
    <Text primary>{label.text}</Text>
    <Header>{label.text}</Header>
    <AlternateText>{label.text}</AlternateText>
    <FlashNotice message="Saved to your colors" />
    <FlashNotice isError message="This did not work" />
    <View style={[styles.card, getShadowStyle()]}>
      <CardHeader>
        <Text large color={colors.card.content}>
          {label.text}
        </Text>
      </CardHeader>
    </View>
    <View style={[styles.card, getShadowedCardStyle()]}>
      <Text medium color={colors.card.content}>
        {label.text}
      </Text>
    </View>
    <Divider />
    <SubtleDivider />
  </Section>
);

/**
 * Runs from empty to full with both ends included. The levels are also the keys of the icons, so
 * none may occur twice.
 */
const batteryLevels = [0, 10, 20, 50, 80, 100];

/**
 * `IconSet` mixes finished elements with components. The filter keeps the elements, which are
 * objects with `props`, so a new one shows up by itself. Components are functions and fall
 * through, which is why they are written out below it, and a new one has to be added there by
 * hand. A null entry in the set would throw at the `in` check, because `typeof null` is also
 * "object".
 */
const IconsAndPictures = () => (
  <Section title="Icons">
    <View style={styles.row}>
      {Object.entries(IconSet)
        .filter(([, icon]) => typeof icon === 'object' && 'props' in icon)
        .map(([name, icon]) => (
          <View key={name}>{icon as ReactNode}</View>
        ))}
      <IconSet.DeleteIcon />
      <IconSet.EditIcon />
      <IconSet.PaintCanIcon />
      <IconSet.Checkmark />
      <IconSet.ActionMenuIcon />
      <IconSet.SortOrderIcon />
      <IconSet.SortOrderIcon order="descending" />
      {batteryLevels.map((level) => (
        <IconSet.Battery key={level} batteryLevel={level} />
      ))}
    </View>
    <View style={[styles.row, styles.scanButton]}>
      <DeviceIcon />
      <ScanButtonText text="Scan" />
      <ScanButtonText loading />
    </View>
    <View style={[styles.row, { height: 50 }]}>
      <SmCircleButton name="trash" size={21} color={colors.primaryButton.content} />
      <SmCircleButton name="ellipsis-h" size={21} color={colors.primaryButton.content} />
    </View>
  </Section>
);

/**
 * Only the checkbox has state and a handler; the other buttons are there for their looks and get
 * nothing to do. Each floating bar stands in a box of fixed height, 90 for the horizontal ones and
 * 150 for the vertical one. Between them the bars cover secondary, outlined, disabled and loading
 * buttons, icons without labels, and three long German labels that have to share one row.
 */
function Buttons() {
  const [isChecked, setChecked] = useState(false);
  return (
    <Section title="Buttons">
      <SolidButton>{label.button}</SolidButton>
      <SolidButton loading>{label.button}</SolidButton>
      <SolidButton outline textColor={colors.primary.content}>
        {label.button}
      </SolidButton>
      <SolidButton square>{label.button}</SolidButton>
      <SolidButton thin>{label.button}</SolidButton>
      <SecondarySolidButton>{label.button}</SecondarySolidButton>
      <RawButton>
        <IconSet.Checkmark color={colors.primaryButton.content} />
      </RawButton>
      <Submit />
      <SmallRightButton text={label.button} />
      <SmallRightButton isBusy text={label.button} />
      <PlainButton>{label.button}</PlainButton>
      <Checkbox text="Remember me" selected={isChecked} onCheckChanged={setChecked} />
      <View style={styles.bar}>
        <FloatingActionBar
          buttons={[
            { label: 'Save', icon: 'check' },
            { label: 'Retry', secondary: true },
          ]}
        />
      </View>
      <View style={styles.bar}>
        <FloatingActionBar
          buttons={[
            { label: 'Skip', outline: true },
            { label: 'Done', disabled: true },
            { label: 'Wait', loading: true },
          ]}
        />
      </View>
      <View style={styles.bar}>
        <FloatingActionBar
          buttons={[
            { label: 'Wiederherstellen', secondary: true },
            { label: 'Zurücksetzen' },
            { label: 'Als Standard speichern' },
          ]}
        />
      </View>
      <View style={styles.bar}>
        <FloatingActionBar
          buttons={[
            { variant: 'icon', icon: 'plus' },
            { variant: 'icon', icon: 'trash', secondary: true },
            { variant: 'icon', loading: true },
            { label: 'Four' },
          ]}
        />
      </View>
      <View style={styles.tallBar}>
        <FloatingActionBar vertical buttons={[{ label: 'Agree' }, { label: 'Later', secondary: true }]} />
      </View>
    </Section>
  );
}

/**
 * These stand in rows with the height and background of a header, apart from the real one that
 * `KitPage` sets up with its cancel and close buttons. `IconSet.PlusIcon` is passed as a value and
 * not as a tag because it is an element already.
 */
const HeaderButtons = () => (
  <Section title="Header buttons">
    <View style={[styles.row, styles.header]}>
      <NavTextButton title="Edit" left />
      <NavTextButton title="Edit" right disabled />
      <NavIconButton source={Icons.hamburger} />
      <NavIconButton ionicon="search" disabled />
      <NavIconButton materialIcon="refresh" />
      <NavCheckButton />
    </View>
    <View style={[styles.row, styles.header]}>
      <AndroidBackButton />
      <NavButton>{IconSet.PlusIcon}</NavButton>
    </View>
  </Section>
);

/**
 * None of the fields gets a value or a change handler, so nothing typed here reaches the page's
 * state.
 */
const Inputs = () => (
  <Section title="Inputs">
    <Input icon="user" placeholder="Email" />
    <PasswordInput placeholder="Password" />
    <Input placeholder="Code" containerProps={{ fill: true, shadowed: true }} />
  </Section>
);

/**
 * The menus are opened and closed through their handles and not through state. What an entry does
 * is only to write its title into the text "Last action", which starts as "Nothing", so a press
 * can be checked by reading that text. The list of actions also holds a null between two entries,
 * which `ActionList` has to cope with.
 */
function Menus() {
  // Empty until the menu is mounted, hence the `?.` at each use.
  const menu = useRef<ActionMenuHandle>(null);
  const shareMenu = useRef<ShareActionsHandle>(null);
  const [lastAction, setLastAction] = useState('Nothing');
  // Returns a handler and sets nothing itself, so it can be called while rendering:
  // `action('Copy')` gives a function that writes "Copy" once it is pressed.
  const action = (title: string) => () => setLastAction(title);
  return (
    <Section title="Menus">
      <SolidButton onPress={() => menu.current?.show()}>{strings.common.actions_header}</SolidButton>
      <SolidButton onPress={() => shareMenu.current?.showShareActions()}>
        {strings.palettes.share_palette_as_image}
      </SolidButton>
      <Text primary>{`Last action: ${lastAction}`}</Text>
      <ActionMenu ref={menu}>
        <ActionMenuHeader>{strings.common.actions_header}</ActionMenuHeader>
        <ActionList
          onActionPress={() => menu.current?.hide()}
          actions={[
            { key: 'rename', title: 'Rename', icon: IconSet.RenameIcon, onPress: action('Rename') },
            {
              key: 'copy',
              title: 'Copy',
              subTitle: 'Into another folder',
              icon: IconSet.CopyIcon,
              onPress: action('Copy'),
            },
            null,
            {
              key: 'again',
              title: 'Close and open again',
              preventDefaultOnPress: true,
              // Hides the menu itself and shows it again after 100 ms, which tests that a menu can
              // be reopened shortly after it was told to close.
              onPress: () => {
                menu.current?.hide();
                // The handle is looked up when the timer fires, so nothing happens if the section
                // has gone by then.
                setTimeout(() => menu.current?.show(), 100);
              },
            },
            {
              key: 'delete',
              title: 'Delete',
              // The wrapper drops whatever props the list passes to an icon, so this one keeps its
              // own defaults, while the icons handed over directly receive them.
              icon: () => <IconSet.DeleteIcon />,
              onPress: action('Delete'),
              preventDefaultOnPress: true,
            },
          ]}
        />
      </ActionMenu>
      <ShareActions
        ref={shareMenu}
        handleShareAsImage={action('Image')}
        handleShareAsLink={action('Link')}
        handleShareAsQTX={action('QTX')}
        handleShareAsCxF={action('CxF')}
        handleShareAsCSV={action('CSV')}
        handleShareAsJSON={action('JSON')}
      />
    </Section>
  );
}

/**
 * The first fitted text and the balanced one lie in views with a `testID`, by which a test can
 * find them and measure the text within its box. The second fitted text has the same words and
 * style as the first, but is bottom-heavy and has an initial size of its own, 20 against the
 * style's 26.
 */
const FittedTexts = () => (
  <Section title="Fitted texts">
    <View testID="fitted">
      <FittedText style={styles.headline}>{label.headline}</FittedText>
    </View>
    <FittedText bottomHeavy initialFontSize={20} style={styles.headline}>
      {label.headline}
    </FittedText>
    <View testID="balanced">
      <BalancedText style={styles.balanced}>{label.orphaned}</BalancedText>
    </View>
  </Section>
);

/**
 * The progress bars show both ends and a value between them, and the full one twice, since the
 * spinner at 100 can be turned off. The loading view gets a box 120 high because a scroll view
 * gives its content no height to fill.
 */
const Indicators = () => (
  <Section title="Indicators">
    <AccuracyIndicator asColorMatch deltaE={0} />
    <AccuracyIndicator asColorMatch deltaE={2.5} circleRadius={9} />
    <AccuracyIndicator asColorMatch deltaE={1} indicatorShape="triangle" />
    <AccuracyIndicator asQC deltaE={5} />
    <ProgressBar label="Progress" progress={0} />
    <ProgressBar label="Progress" progress={60} />
    <ProgressBar label="Progress" progress={100} />
    <ProgressBar label="Progress" progress={100} showSpinnerAt100={false} />
    <ExportingView exportProgress={40} />
    <View style={{ height: 120 }}>
      <PageLoadingView />
    </View>
    <QRCode value="https://example.com" size={80} />
  </Section>
);

/**
 * At 44 each, 30 rows are 1320 high, six times the list's 220, so the end of the first page lies
 * well out of sight until someone scrolls.
 */
const pageSize = 30;
/**
 * Stands in for a slow answer and leaves time in which a second request could be made by mistake.
 */
const pageMs = 500;

function Lists() {
  // Passed as a function, so the first page of numbers, 0 to 29, is built only for the first
  // render.
  const [rows, setRows] = useState(() => [...Array(pageSize).keys()]);
  const [requests, setRequests] = useState(0);
  const loadMore = async () => {
    // Counted before the wait, so a request made while another is still under way shows at once in
    // the text above the list.
    setRequests((count) => count + 1);
    await new Promise((resolve) => setTimeout(resolve, pageMs));
    // Works from the rows as they are when the wait is over. The first load turns 30 rows into 60,
    // numbered 0 to 59, so the earlier rows keep their keys. Two overlapping loads would add a
    // page each and end at 90.
    setRows((before) => [...Array(before.length + pageSize).keys()]);
  };
  return (
    <Section title="Lists">
      <Text primary>{`${requests} requests, ${rows.length} rows`}</Text>
      <LoadMoreFlatList
        testID="list"
        nestedScrollEnabled
        style={styles.list}
        data={rows}
        keyExtractor={String}
        loadMore={loadMore}
        renderItem={({ item }) => <Row name={`Color ${item + 1}`} />}
      />
    </Section>
  );
}

/**
 * The name is counted from 1, so item 0 reads "Color 1" and the first page ends with "Color 30".
 */
const Row = ({ name }: { name: string }) => (
  <View style={styles.listRow}>
    <Text primary large>
      {name}
    </Text>
    <Disclosure iconColor={colors.primary.content} />
  </View>
);

/**
 * The title and the notes are shared: the header shows what the editors below it change, and both
 * editors write the same notes, so typing in one alters the other. Empty notes appear as "North
 * wall" in the header alone, while the editors get the empty text. `handleSave` has nothing left
 * to do, as each change has already reached the state through its own callback.
 */
function Notes() {
  const [title, setTitle] = useState('Living room');
  const [notes, setNotes] = useState('');
  return (
    <Section title="Notes and banners">
      <TitleAndNotesHeader title={title} notes={notes || 'North wall'} />
      <EditableTitleAndNotes
        title={title}
        notes={notes}
        onTitleUpdated={setTitle}
        onNotesUpdated={setNotes}
        handleSave={() => undefined}
      />
      <EditableText2 text={notes} onChangeText={setNotes} />
      <DisclaimerBanner disclaimerText="Shared by another user" buttonText="Copy" />
      <BannerLogo style={styles.logo} />
      <BannerLogo useAlt useHorizontalIfAvailable useDefaultThemeLogo style={styles.logo} />
      <IconSet.GetVIcon src={Devices.colorZephor} noTint size={48} />
    </Section>
  );
}

/**
 * Can stand last because the components read it only when they render. Where a row is combined
 * with `header` or `scanButton`, the later style wins, so `nowrap` replaces the row's `wrap`. The
 * list needs its fixed height: inside the scrolling page it would otherwise grow with its rows and
 * have nothing to scroll.
 */
const styles = StyleSheet.create({
  section: { gap: 10, padding: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  scanButton: {
    height: 60,
    flexWrap: 'nowrap',
    paddingHorizontal: 20,
    backgroundColor: colors.primaryButton.background,
  },
  header: { height: 50, flexWrap: 'nowrap', backgroundColor: colors.navigation.background },
  card: { padding: 12, backgroundColor: colors.card.background },
  bar: { height: 90 },
  tallBar: { height: 150 },
  headline: { fontSize: 26, color: colors.primary.content },
  balanced: { fontSize: 15, color: colors.primary.content },
  list: { height: 220 },
  listRow: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  logo: { width: '100%', height: 70 },
});
