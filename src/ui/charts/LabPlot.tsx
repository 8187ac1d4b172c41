import Svg from 'react-native-svg';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { ABPlot } from './labPlot/ABPlot';
import { LabPlotLegend } from './labPlot/LabPlotLegend';
import { LightPlot } from './labPlot/LightPlot';
import { LAB_PLOT_LAYOUT } from './labPlot/layout';
import { useLabPlotHelper } from './labPlot/useLabPlotHelper';
import { useReportDrawn } from './useReportDrawn';

interface LabPlotProps {
  standardWrapper: ColorWrapper;
  sampleWrapper?: ColorWrapper | null;
  onRenderComplete?(): void;
}

const { width, height } = LAB_PLOT_LAYOUT.viewBox;

/** Where a sample lies against its standard: lighter or darker, and in which hue. */
export function LabPlot({ standardWrapper, sampleWrapper, onRenderComplete }: LabPlotProps) {
  const helper = useLabPlotHelper(standardWrapper, sampleWrapper);
  useReportDrawn(onRenderComplete);
  if (!helper) return null;
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
      <LightPlot helper={helper} />
      <ABPlot helper={helper} />
      {sampleWrapper && <LabPlotLegend standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />}
    </Svg>
  );
}
