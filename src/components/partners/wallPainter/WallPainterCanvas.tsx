/*
 * Shows the room photo, or the painted picture in its stead, and turns gestures on it into
 * zooming, moving and taps. Touches land on the outer frame, which keeps still, while the inner
 * view is moved and scaled by the zoom state. A tap is translated from the frame to a pixel of the
 * photo before it goes to the parent.
 */
import { type RefObject, useState } from 'react';
import { Image, StyleSheet, View, type ViewInstance } from 'react-native';
import { useComponentSize } from '@/ui/useComponentSize';
import { useMoveAndZoom } from '@/ui/useMoveAndZoom';
import { useTaps } from '@/ui/useTaps';
import { moveBy, unzoomed, zoomAt } from '@/ui/zoom';
import type { OpenPicture } from './openPicture';
import { pixelAt } from './pixelAt';

interface WallPainterCanvasProps {
  image: OpenPicture;
  /** Stands in its place. */
  serverResultImage?: OpenPicture;
  activeColor?: string;
  /** What is drawn, whatever part of it the user looks at. */
  canvasRef: RefObject<ViewInstance | null>;
  onRequestColorPicker: () => void;
  /** Gets a pixel of `image`. */
  onTapForServer: (imgX: number, imgY: number) => void;
}

const limits = { minScale: 1, maxScale: 5 };
/** Smaller zooms are slips of two fingers. */
const leastScale = 1.05;

export function WallPainterCanvas({
  image,
  serverResultImage,
  activeColor,
  canvasRef,
  onRequestColorPicker,
  onTapForServer,
}: WallPainterCanvasProps) {
  // Missing until the first layout; taps with a color and moves do nothing before that.
  const [size, onLayout] = useComponentSize();
  const [zoom, setZoom] = useState(unzoomed);
  const onTap = useTaps({
    onTap(point) {
      if (!activeColor) {
        onRequestColorPicker();
        return;
      }
      // Measured against `image` even while the painted picture is shown, since the taps are sent
      // as pixels of the photo.
      const pixel = size && pixelAt(point, zoom, size, image);
      if (pixel) onTapForServer(pixel.x, pixel.y);
    },
    onDoubleTap: () => setZoom(unzoomed),
  });
  const gestures = useMoveAndZoom(
    size,
    (way, factor, middle) => {
      // Built on the current zoom and not on the rendered one, so that several moves before the
      // next render add up.
      if (size) setZoom((current) => zoomAt(moveBy(current, way, size), factor, middle, size, limits));
    },
    { onTap, onRelease: () => setZoom((current) => (current.scale < leastScale ? unzoomed : current)) },
  );
  // The canvas ref sits inside the transformed view, so the zoom is no part of its own layout.
  // `collapsable={false}` keeps a native view behind the ref on Android.
  return (
    <View
      {...gestures}
      testID="wall-painter-canvas"
      onLayout={onLayout}
      style={[StyleSheet.absoluteFill, styles.frame, gestures.style]}
    >
      <View
        pointerEvents="none"
        style={[
          styles.fill,
          { transform: [{ translateX: zoom.x }, { translateY: zoom.y }, { scale: zoom.scale }] },
        ]}
      >
        <View ref={canvasRef} collapsable={false} style={[styles.fill, styles.canvas]}>
          <Image
            source={{ uri: (serverResultImage ?? image).uri }}
            resizeMode="contain"
            style={styles.fill}
          />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  canvas: { backgroundColor: '#000000' },
});
