import '@/platform/toSorted';
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { LogBox } from 'react-native';
import { placeApp } from '@/platform/browser/appFrame';
import { easeKeyboardUse } from '@/platform/browser/easeKeyboardUse';
import { keepListsDrawing } from '@/platform/browser/keepListsDrawing';
import { scrollBelowBars } from '@/platform/browser/scrollBelowBars';
import { splash } from '@/platform/splash';
import { muteIcons } from '@/ui/icons/muteIcons';

/** What a build leaves out is required where it is used: the bench, and the pages of the browser tests. */
function chooseRoot(): ComponentType {
  if (process.env.EXPO_PUBLIC_BENCH === '1') {
    const { findBenchPage } =
      require('@/platform/bench/panel/findBenchPage') as typeof import('@/platform/bench/panel/findBenchPage');
    const page = findBenchPage();
    if (page) return page;
    const { installBench } =
      require('@/platform/bench/installBench') as typeof import('@/platform/bench/installBench');
    installBench();
  }
  placeApp();
  require('@/start/joinLayers');
  if (process.env.EXPO_PUBLIC_BENCH === '1') {
    const { provideBenchNavigation } =
      require('@/start/provideBenchNavigation') as typeof import('@/start/provideBenchNavigation');
    provideBenchNavigation();
  }
  if (process.env.EXPO_PUBLIC_TEST_PAGES === '1') {
    const { findTestPage } = require('./e2e/pages/findTestPage') as typeof import('./e2e/pages/findTestPage');
    const page = findTestPage();
    if (page) return page;
  }
  return (require('@/start/App') as typeof import('@/start/App')).App;
}

// Warnings of a development build would lie over the tabs. The terminal has them, too.
LogBox.ignoreAllLogs();
splash.keep();
keepListsDrawing();
easeKeyboardUse();
scrollBelowBars();
muteIcons();
registerRootComponent(chooseRoot());
