import { Asset } from 'expo-asset';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useAppState } from '@/app/hooks/useAppState';
import type { LoopingVideoProps } from './LoopingVideo.types';

/** The toolkit's player leaves an error unhandled here when its page closes while the film still loads. */
export function LoopingVideo({ source, style }: LoopingVideoProps) {
  const { appState } = useAppState();
  const video = useRef<HTMLVideoElement>(null);
  useEffect(() => {
    if (appState === 'active') video.current?.play().catch(() => {});
    else video.current?.pause();
  }, [appState]);
  return (
    <View style={style}>
      <video ref={video} src={Asset.fromModule(source).uri} muted loop playsInline style={fill} />
    </View>
  );
}

const fill = { width: '100%', height: '100%', objectFit: 'contain' } as const;
