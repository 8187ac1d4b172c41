import { useEffect, useState } from 'react';
import { getLastDeviceInfo } from '@/app/settings/getLastDeviceInfo';
import type { DeviceTypeId } from '@/color-science/instrumentCatalog';
import { ModelDetector } from '@/color-science/ModelDetector';
import { useNavigationParam } from '@/navigation/useNavigationParam';

/** The instrument that doesn't pair: the one that the user came with, else the last one that did. */
export function useTargetDevice(): DeviceTypeId | undefined {
  const chosen = useNavigationParam<DeviceTypeId>('targetDevice');
  const [last, setLast] = useState<DeviceTypeId>();
  useEffect(() => {
    void getLastDeviceInfo().then((info) =>
      setLast(ModelDetector.deviceType(info?.deviceModel) ?? undefined),
    );
  }, []);
  return chosen ?? last;
}
