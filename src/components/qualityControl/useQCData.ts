import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { createRequests } from '@/app/waits/createRequests';
import { dataStoreEventEmitter } from '@/datastore/events';
import { onJobsArrived } from '@/qc/sync/onJobsArrived';

/** Many jobs may arrive at once, and whoever changes something usually reads it again at once. */
const burstMs = 400;

/**
 * What a page shows of the database. It is read at each focus and soon after changes there. Whoever is to see an own
 * change at once calls `reload`. Of several readings under way only the newest counts. Nothing found leaves what is shown.
 */
export function useQCData<Data>(read: () => Promise<Data | undefined>, initial?: Data) {
  const [data, setData] = useState(initial);
  const [hasLoaded, setLoaded] = useState(false);
  const [readings] = useState(createRequests);

  const reload = async () => {
    const isLatest = readings.start();
    const found = await read();
    if (!isLatest()) return;
    if (found !== undefined) setData(found);
    setLoaded(true);
  };
  const reloadNow = useEffectEvent(reload);

  /** For a change that is still being stored. What is being read at this moment lacks it. */
  const show: typeof setData = (changed) => {
    readings.drop();
    setData(changed);
  };

  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    void reloadNow();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const reloadSoon = () => {
      const isUnread = readings.watch();
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (isUnread()) void reloadNow();
      }, burstMs);
    };
    const ends = [onJobsArrived(reloadSoon), dataStoreEventEmitter.on('qc_changed', reloadSoon)];
    return () => {
      clearTimeout(timer);
      for (const end of ends) end();
    };
  }, [isFocused, readings]);

  return { data, hasLoaded, setData: show, reload };
}
