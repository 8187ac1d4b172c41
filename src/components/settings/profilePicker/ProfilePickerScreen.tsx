/*
 * Lists the printing profiles in titled groups and applies the one that is tapped, after a
 * download when its state isn't `cached`. `useProfiles` delivers the entries and the stored id,
 * `profileSections` sorts them into sections, and a tap on a row runs `choose`. With `onSelect`
 * the picker is embedded: the caller holds the choice and receives the new id. Without it the
 * registry stores the choice, which comes back as `storedId`. The ref `latestChoice` ties taps to
 * downloads, so that a slow download can't override a later tap.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useEffect, useRef } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import type { ProfileEntry } from '@/color/cmyk/ProfileEntry';
import { profileRegistry, type RealProfileRegistry } from '@/color/cmyk/ProfileRegistry';
import { strings } from '@/i18n/strings';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import { inAppScrollView } from '@/ui/AppScrollView';
import { PageLoadingView } from '@/ui/PageLoadingView';
import { OuterWrapper } from '@/ui/pagePrimitives';
import { Text } from '@/ui/text/Text';
import { ItemContainer } from '../rows/itemPrimitives';
import { ProfileRow } from './ProfileRow';
import { type ProfileGroup, profileGroups, profileSections } from './profileSections';
import { useProfiles } from './useProfiles';

interface ProfilePickerScreenProps {
  /**
   * Used for the list, the downloads, the import and, without `onSelect`, the stored choice.
   */
  registry?: RealProfileRegistry;
  /** Takes the choice in place of the app's own setting. */
  onSelect?: (profileId: string) => void;
  /** The present choice, beside `onSelect`. */
  selectedId?: string;
  /**
   * Says which groups may appear; their order on the page is that of `profileGroups`.
   */
  groups?: readonly ProfileGroup[];
  allowImport?: boolean;
}

/** Chooses a printing profile, and downloads it first where it isn't on the phone. */
export function ProfilePickerScreen({
  registry = profileRegistry,
  onSelect,
  selectedId,
  groups = profileGroups,
  allowImport = true,
}: ProfilePickerScreenProps) {
  const { entries, storedId } = useProfiles(registry);
  // A ref and not a state: `choose` has to read the newest value after its wait, and a change
  // needs no new rendering.
  const latestChoice = useRef<string>(undefined);
  const isEmbedded = onSelect !== undefined;
  useEffect(() => {
    // When the picker isn't embedded nothing is cleared, so a download that ends after leaving
    // still selects its profile.
    if (!isEmbedded) return;
    // Who has left the picker during a download chooses nothing any more.
    return () => {
      latestChoice.current = undefined;
    };
  }, [isEmbedded]);
  // Must stay below the hooks, which React needs in the same order at each rendering.
  if (!entries) return <PageLoadingView />;
  const chosenId = isEmbedded ? selectedId : storedId;

  async function choose({ id, state }: ProfileEntry) {
    latestChoice.current = id;
    if (state !== 'cached') await registry.ensureCached(id);
    // If A is tapped and needs a download, and then B, the ref holds B when A arrives, so A stays
    // on the phone unselected. A failed download throws before this line, and the old choice
    // stays.
    if (latestChoice.current !== id) return;
    if (onSelect) onSelect(id);
    else await registry.select(id);
  }

  return (
    <OuterWrapper>
      <SectionList
        sections={profileSections(entries, { groups, allowImport })}
        keyExtractor={({ id }) => id}
        initialNumToRender={50}
        removeClippedSubviews={false}
        stickySectionHeadersEnabled={false}
        renderScrollComponent={inAppScrollView}
        renderSectionHeader={({ section }) => (
          <Text primary bold textSize={themeProvider.textSizes.small} style={styles.header}>
            {section.title}
          </Text>
        )}
        renderItem={({ item }) =>
          'name' in item ? (
            <ProfileRow
              profile={item}
              isSelected={item.id === chosenId}
              // The row itself says when the download has failed.
              onPress={() => void choose(item).catch(() => {})}
            />
          ) : (
            // A file that is no profile changes nothing.
            <ImportRow onPress={() => void registry.importProfile().catch(() => {})} />
          )
        }
      />
    </OuterWrapper>
  );
}

/**
 * Tells itself apart from a profile by its data: the import entry has no `name`, which is what
 * `renderItem` checks.
 */
const ImportRow = ({ onPress }: { onPress: () => void }) => (
  <ItemContainer border onPress={onPress} style={styles.importRow}>
    <FontAwesome name="plus" size={scale(16)} color={themeProvider.colors.primary.content} />
    <Text large primary>
      {strings.settings.import_a_profile}
    </Text>
  </ItemContainer>
);

const styles = StyleSheet.create({
  header: {
    paddingHorizontal: scale(12),
    paddingTop: verticalScale(20),
    paddingBottom: verticalScale(4),
    textTransform: 'uppercase',
  },
  importRow: { flexDirection: 'row', alignItems: 'center', gap: scale(10), minHeight: verticalScale(48) },
});
