/*
 * Shows map tiles around a set of places and lets the user move and enlarge them. `TileMap`
 * measures itself and mounts `Sheet` once its size is known. `Sheet` holds the view, turns
 * gestures into the next one with `moveView`, and draws the tiles that `tilesOf` lists for it. The
 * caller's drawing lies in a layer above and gets a function that turns places into points of the
 * current view.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import type { Position } from '@/platform/location/types';
import { settings } from '@/platform/settings';
import { useComponentSize } from '../useComponentSize';
import { type Point, useMoveAndZoom } from '../useMoveAndZoom';
import { moveView, placeOnMap, type Size, tilesOf, viewOf } from './mapView';

/** Places that come into view together, as soon as others are handed over. */
export interface MapSection {
  places: readonly Position[];
  padding?: number;
}

interface TileMapProps extends Omit<ViewProps, 'children'> {
  /**
   * Compared by identity: a new object resets the view even if its places are equal, so hand over
   * the same one for as long as the user's moves should last.
   */
  section: MapSection;
  /** Draws what lies on the map. */
  children: (toMap: (place: Position) => Point, size: Size) => ReactNode;
}

/** A map that can be moved and enlarged. */
export function TileMap({ section, children, style, ...props }: TileMapProps) {
  const [size, onLayout] = useComponentSize();
  return (
    <View {...props} onLayout={onLayout} style={[styles.map, style]}>
      {size && (
        <Sheet section={section} size={size}>
          {children}
        </Sheet>
      )}
    </View>
  );
}

function Sheet({ section, size, children }: Pick<TileMapProps, 'section' | 'children'> & { size: Size }) {
  const viewOfSection = () => viewOf(section.places, size, section.padding);
  const [{ view, shownSection }, setState] = useState(() => ({
    view: viewOfSection(),
    shownSection: section,
  }));
  // Set while rendering, so React starts over before the new section is shown in the old view.
  // Storing the section makes the condition false the next time, which ends the repetition.
  if (section !== shownSection) setState({ view: viewOfSection(), shownSection: section });
  // Starts from the latest state, so moves that arrive before the next render add up.
  const gestures = useMoveAndZoom(size, (way, factor, middle) =>
    setState((before) => ({ ...before, view: moveView(before.view, way, factor, middle) })),
  );
  // The tiles take no touches, so these reach the view with the gestures. The layer above lets
  // them through as well, except where its children lie.
  return (
    <>
      <View {...gestures} style={[StyleSheet.absoluteFill, gestures.style]}>
        <View pointerEvents="none" style={StyleSheet.absoluteFill}>
          {tilesOf(view, size).map(({ key, path, ...frame }) => (
            <Image
              key={key}
              source={{ uri: `${settings.mapTilesUrl}/${path}.png` }}
              style={[styles.tile, frame]}
            />
          ))}
        </View>
      </View>
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        {children((place) => placeOnMap(place, view, size), size)}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: '#EEF0EA' },
  tile: { position: 'absolute' },
});
