/*
 * Draws the nearby stores as markers on a tile map, with a callout for the selected one. The
 * section decides what part of the world is in view, and TileMap hands back toMap, which turns a
 * position into a point on the view. Markers, dot and callout are placed absolutely from such
 * points. The selected store is drawn apart from the others and after them, so that its marker and
 * callout lie on top.
 */
import { useMemo } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Position } from '@/platform/location/types';
import { scale, verticalScale } from '@/theme/scaling';
import { themeProvider } from '@/theme/themeManager';
import type { Size } from '@/ui/map/mapView';
import { type MapSection, TileMap } from '@/ui/map/TileMap';
import { pressedState } from '@/ui/pressedState';
import { getShadowStyle } from '@/ui/shadows';
import { Text } from '@/ui/text/Text';
import type { Point } from '@/ui/useMoveAndZoom';
import { markerSide, StoreMarker } from './StoreMarker';
import type { NearbyStore } from './storeService';

interface StoreMapProps {
  position: Position;
  userPosition?: Position;
  stores: readonly NearbyStore[];
  selectedIndex?: number;
  onSelect: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}

const firstSpanDegrees = 0.2;

/**
 * Two opposite corners, half a span from the centre: around 40, -84 they are 39.9, -84.1 and 40.1,
 * -83.9.
 */
const around = ({ latitude, longitude }: Position): Position[] =>
  [-0.5, 0.5].map((part) => ({
    latitude: latitude + part * firstSpanDegrees,
    longitude: longitude + part * firstSpanDegrees,
  }));

/** A browser moves the whole map when a marker beyond its edge gets the focus. */
const isOnMap = ({ x, y }: Point, { width, height }: Size): boolean =>
  x >= 0 && x <= width - markerSide(true) / 2 && y >= 0 && y <= height;

export function StoreMap({ position, userPosition, stores, selectedIndex, onSelect, style }: StoreMapProps) {
  const selected = selectedIndex === undefined ? undefined : stores[selectedIndex];
  // The map moves whenever it gets another section.
  const section = useMemo<MapSection>(() => {
    // With a selected store the section spans the search position and that store; without one, or
    // when it has no coordinate, it is a fixed area around the position.
    const coordinate = selected?.store.coordinate;
    return coordinate
      ? { places: [position, coordinate], padding: verticalScale(40) }
      : { places: around(position) };
  }, [position, selected]);
  const coordinate = selected?.store.coordinate;
  return (
    <TileMap section={section} style={style}>
      {(toMap, size) => (
        <>
          {userPosition && <UserDot at={toMap(userPosition)} />}
          {stores.map(({ store }, index) => {
            // A store without a coordinate gets no marker, but it still counts in the index, which
            // therefore stays the same as in the list.
            const at = store.coordinate && toMap(store.coordinate);
            return (
              at &&
              index !== selectedIndex &&
              isOnMap(at, size) && (
                <Marker key={store.id} title={store.shortName} at={at} onPress={() => onSelect(index)} />
              )
            );
          })}
          {selected && coordinate && isOnMap(toMap(coordinate), size) && (
            <>
              <Marker selected title={selected.store.shortName} at={toMap(coordinate)} />
              <Callout store={selected} at={toMap(coordinate)} size={size} />
            </>
          )}
        </>
      )}
    </TileMap>
  );
}

/**
 * Shifted by half its side, so that its centre marks the position.
 */
const UserDot = ({ at }: { at: Point }) => (
  <View
    accessible
    accessibilityLabel="Your position"
    style={[styles.userDot, { left: at.x - dotSide / 2, top: at.y - dotSide / 2 }]}
  />
);

interface MarkerProps {
  title: string;
  at: Point;
  selected?: boolean;
  /**
   * Left out for the selected marker, which has nothing more to select.
   */
  onPress?: () => void;
}

/** Its tip stands on the place. */
function Marker({ title, at, selected = false, onPress }: MarkerProps) {
  // Half the side to the left and a whole side up puts the bottom centre on the place: for a point
  // at 100, 200 and a side of 36, left is 82 and top is 164.
  const side = markerSide(selected);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      {...pressedState(selected)}
      hitSlop={4}
      onPress={onPress}
      style={[styles.onMap, { left: at.x - side / 2, top: at.y - side }]}
    >
      <StoreMarker selected={selected} />
    </Pressable>
  );
}

/** Above its marker, or below where there is no room. */
function Callout({ store: { store, distance }, at, size }: { store: NearbyStore; at: Point; size: Size }) {
  const { background, content, contentSubtle } = themeProvider.colors.card;
  // Leaves a gap of 4 over the marker. With a marker of 42 and a callout of 38, a point at y 120
  // gives a top of 36; at y 60 it would be -24, so the callout goes below, to 64.
  const above = at.y - markerSide(true) - calloutHeight - 4;
  // Centred on the marker but kept 4 from either edge: on a map 390 wide with a callout of 170, a
  // point at x 380 gives 216 instead of 295, and one at x 20 gives 4.
  const left = Math.max(4, Math.min(size.width - calloutWidth - 4, at.x - calloutWidth / 2));
  return (
    <View
      pointerEvents="none"
      style={[
        styles.onMap,
        styles.callout,
        getShadowStyle(),
        { backgroundColor: background, left, top: above < 4 ? at.y + 4 : above },
      ]}
    >
      <Text bold medium center numberOfLines={1} color={content}>
        {store.shortName}
      </Text>
      <Text center textSize={themeProvider.textSizes.small} color={contentSubtle}>
        {`Store #${store.storeNumber} • ${distance.toFixed(2)} mi`}
      </Text>
    </View>
  );
}

const dotSide = 16;
/**
 * Fixed sizes let the callout be placed without measuring it first. The components above read
 * these constants only when they render, by which time the module has been evaluated.
 */
const calloutWidth = scale(170);
const calloutHeight = verticalScale(38);

const styles = StyleSheet.create({
  onMap: { position: 'absolute' },
  userDot: {
    position: 'absolute',
    width: dotSide,
    height: dotSide,
    borderRadius: dotSide / 2,
    borderWidth: 3,
    borderColor: '#FFFFFF',
    backgroundColor: '#1A73E8',
  },
  callout: {
    width: calloutWidth,
    height: calloutHeight,
    justifyContent: 'center',
    paddingHorizontal: scale(8),
    borderRadius: scale(6),
  },
});
