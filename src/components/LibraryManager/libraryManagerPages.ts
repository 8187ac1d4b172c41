/*
 * Collects the five pages of the library manager in one object, where the settings page goes by
 * the shorter key SettingsPage.
 */
import { CalibrationNotice } from './calibrationNotice/CalibrationNotice';
import { ProductGroupsPage } from './productGroups/ProductGroupsPage';
import { ProductsPage } from './products/ProductsPage';
import { LibraryManagerSettingsPage } from './settings/LibraryManagerSettingsPage';
import { Welcome } from './welcome/Welcome';

export const libraryManagerPages = {
  Welcome,
  ProductGroupsPage,
  SettingsPage: LibraryManagerSettingsPage,
  CalibrationNotice,
  ProductsPage,
};
