/*
 * Draws a standard, and a sample if there is one, as a lightness plot and an a/b plot in one SVG.
 * A helper made from both colors supplies the two plots, so they agree on the values. The same Lab
 * values are also put into words for those who cannot see the picture.
 */
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';
import type { ColorWrapper } from '@/color/ColorWrapper';
import { formatColorReadout } from '@/color/readout/formatColorReadout';
import { readoutText } from '@/color/readout/readoutText';
import type { Lab } from '@/color-science/Lab';
import { strings } from '@/i18n/strings';
import { pictureOf } from '../pictureOf';
import { ABPlot } from './labPlot/ABPlot';
import { LabPlotLegend } from './labPlot/LabPlotLegend';
import { LightPlot } from './labPlot/LightPlot';
import { LAB_PLOT_LAYOUT } from './labPlot/layout';
import { useLabPlotHelper } from './labPlot/useLabPlotHelper';
import { useReportDrawn } from './useReportDrawn';

interface LabPlotProps {
  standardWrapper: ColorWrapper;
  /**
   * Without a sample the standard is drawn alone and there is no legend.
   */
  sampleWrapper?: ColorWrapper | null;
  onRenderComplete?(): void;
}

/**
 * Used only for the description of the picture, which so has the same number format as other Lab
 * readouts.
 */
const labText = (lab: Lab) => readoutText(formatColorReadout({ format: 'lab', lab }));

/**
 * The parts are placed in the units of this fixed view box, and the SVG scales them to the room it
 * gets. They need not know the real size.
 */
const { width, height } = LAB_PLOT_LAYOUT.viewBox;

/** Where a sample lies against its standard: lighter or darker, and in which hue. */
export function LabPlot({ standardWrapper, sampleWrapper, onRenderComplete }: LabPlotProps) {
  const helper = useLabPlotHelper(standardWrapper, sampleWrapper);
  // Stands before the early return because hooks have to run in the same order on each render. It
  // therefore also runs when there is no helper and nothing is drawn.
  useReportDrawn(onRenderComplete);
  if (!helper) return null;
  const { standard, sample } = strings.color_sensor;
  // The last entry of the description is empty when there is no sample, so `pictureOf` has to
  // accept missing parts.
  return (
    <View
      {...pictureOf([
        strings.products.lab_plot_section_header,
        `${standard} ${labText(helper.standardLab)}`,
        helper.sampleLab && `${sample} ${labText(helper.sampleLab)}`,
      ])}
      style={styles.fill}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
        <LightPlot helper={helper} />
        <ABPlot helper={helper} />
        {sampleWrapper && <LabPlotLegend standardWrapper={standardWrapper} sampleWrapper={sampleWrapper} />}
      </Svg>
    </View>
  );
}

/**
 * Both sizes are relative, so the container around the plot has to have a height.
 */
const styles = StyleSheet.create({ fill: { width: '100%', height: '100%' } });
