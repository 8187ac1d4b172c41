/*
 * Lays invisible press areas over the ring and opens one shared menu for the side that was
 * pressed. A press stores the index of the side and shows the menu, whose actions are built from
 * that side's handlers. The handlers alone decide what is offered.
 */
import { useRef, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { strings } from '@/i18n/strings';
import { themeManager } from '@/theme/themeManager';
import { ActionList } from '@/ui/actionMenu/ActionList';
import { ActionMenu, type ActionMenuHandle } from '@/ui/actionMenu/ActionMenu';
import { ActionMenuHeader } from '@/ui/actionMenu/ActionMenuHeader';
import { DeleteIcon, MagnifierIcon } from '@/ui/icons/IconSet';
import { DeltaECircle, type DeltaECircleProps } from './DeltaECircle';

interface DeltaECircleVisualProps extends DeltaECircleProps {
  /**
   * Leaving out a handler removes its action, and a side with neither handler gets no press area.
   */
  onClearStandard?: () => void;
  onClearSample?: () => void;
  onFindSimilarStandard?: () => void;
  onFindSimilarSample?: () => void;
}

interface SideActions {
  title: string;
  clearTitle: string;
  onClear?: () => void;
  onFindSimilar?: () => void;
  /**
   * Corner to which the press area is pinned. It has to match the half of the ring that shows this
   * color.
   */
  area: ViewStyle;
}

/** The ring of a comparison. A press on a half offers what can be done with that color. */
export function DeltaECircleVisual({
  onClearStandard,
  onClearSample,
  onFindSimilarStandard,
  onFindSimilarSample,
  ...circle
}: DeltaECircleVisualProps) {
  const menu = useRef<ActionMenuHandle>(null);
  // Index into the sides below. The initial 0 only fills the menu before the first press.
  const [chosen, setChosen] = useState(0);
  const { color_sensor, buttons, common } = strings;

  const sides: SideActions[] = [
    {
      title: color_sensor.standard,
      clearTitle: buttons.clear_standard,
      onClear: onClearStandard,
      onFindSimilar: onFindSimilarStandard,
      area: { top: 0, left: 0 },
    },
    {
      title: color_sensor.sample,
      clearTitle: buttons.clear_sample,
      onClear: onClearSample,
      onFindSimilar: onFindSimilarSample,
      area: { bottom: 0, right: 0 },
    },
  ];
  const { clearTitle, onClear, onFindSimilar } = sides[chosen];
  // Entries without a handler are undefined here and are passed on to the list like that.
  const actions = [
    onClear && { key: 'clear', title: clearTitle, icon: <DeleteIcon />, onPress: onClear },
    onFindSimilar && {
      key: 'find-similar',
      title: themeManager.loadIntoMatchString,
      icon: MagnifierIcon,
      onPress: onFindSimilar,
    },
  ];

  // The press areas come after the ring so that they lie on top of it and receive the touches.
  return (
    <View style={styles.fill}>
      <DeltaECircle {...circle} />
      {sides.map(
        (side, index) =>
          (side.onClear || side.onFindSimilar) && (
            <Pressable
              key={side.title}
              accessibilityRole="button"
              accessibilityLabel={side.title}
              onPress={() => {
                // Choosing and showing happen in the same press, so the menu renders with the
                // actions of this side and not those of the previous one.
                setChosen(index);
                menu.current?.show();
              }}
              style={[styles.half, side.area]}
            />
          ),
      )}
      <ActionMenu ref={menu}>
        <ActionMenuHeader>{common.actions_header}</ActionMenuHeader>
        <ActionList actions={actions} onActionPress={() => menu.current?.hide()} />
      </ActionMenu>
    </View>
  );
}

/**
 * Half the width and half the height make a quarter of the square: upper left for the standard,
 * lower right for the sample. Presses in the other two corners do nothing.
 */
const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  half: { position: 'absolute', width: '50%', height: '50%' },
});
