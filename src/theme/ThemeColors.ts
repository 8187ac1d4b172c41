/** Colors are "#RRGGBB"; some that nobody computes with are "#RGB". */
export interface ColorRole {
  background: string;
  content: string;
  /** Secondary text, placeholders, faint rules. */
  contentSubtle: string;
  /** Highlighted text and marks. */
  contentImportant: string;
  border: string;
  borderSubtle?: string;
}

export interface NavigationColors extends ColorRole {
  activeTintColor: string;
  activeBackgroundColor: string;
  inactiveTintColor: string;
  inactiveBackgroundColor: string;
}

export interface ThemeColors {
  banner?: { background: string };
  primary: ColorRole;
  navigation: NavigationColors;
  /** `underlay`: the ground under cards and tables. */
  card: ColorRole & { underlay?: string };
  primaryButton: ColorRole;
  primaryInput: ColorRole;
  secondaryButton: ColorRole;
  /** A chip, segment or option that can be selected. */
  availableContent: ColorRole;
  selectedContent: ColorRole;
  disabledContent: ColorRole;
  /** Content on a light ground, whatever the edition's own ground. */
  lightBackground: ColorRole;
  darkBackground: ColorRole;
  components?: { gloss: { sheenTextColor: string; activeSegmentColor: string } };
  rssiColor?: string;
}
