import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { useAppState } from '@/app/hooks/useAppState';
import type { LoopingVideoProps } from './LoopingVideo.types';

/** Plays without sound, over and over, as long as the app is in front. */
export function LoopingVideo({ source, style }: LoopingVideoProps) {
  const { appState } = useAppState();
  const player = useVideoPlayer(source, (created) => {
    created.loop = true;
    created.muted = true;
  });
  useEffect(() => {
    if (appState === 'active') player.play();
    else player.pause();
  }, [appState, player]);
  return <VideoView player={player} nativeControls={false} contentFit="contain" style={style} />;
}
