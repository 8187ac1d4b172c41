import type { ServiceURLs } from '@/app/state/ServiceURLs';
import { settings } from '@/platform/settings';

/** Account, colour-library and search service. */
function serverEndpoints(urls: ServiceURLs) {
  const account = urls.auth_service;
  const library = urls.color_library_service;
  return {
    base_cas_url: account,
    login: `${account}/api/auth`,
    session_login: `${account}/api/session_login`,
    session_login_verify: `${account}/api/session_login/verify`,
    login_code: `${account}/api/login_code`,
    login_code_verify: `${account}/api/login_code/verify`,
    account: `${account}/api/account`,
    password_reset: `${account}/api/forgot_password`,
    forgot_password: `${account}/api/forgot_password`,
    email: `${account}/api/_noti`,
    access_request: `${account}/admin/_waitlist`,
    platform: `${account}/platform`,
    me: `${account}/me`,
    logout: `${account}/me/logout`,
    delete_account: `${account}/me/_delete`,
    account_verification: `${account}/me/_create_verification_email`,
    productsURL: `${library}/products`,
    productsUpdateURL: `${library}/products/_update`,
    bulk_products: `${library}/products/_bulk`,
    filterables: `${library}/products/_filterables`,
    get_attributes: `${library}/products/_attrs2`,
    productGroupsURL: `${library}/productGroups`,
    imageUpload: `${library}/images/_upload`,
    imageTransfer: `${library}/images/_xfer`,
    image_extractions: `${library}/images/_extract`,
    product_count: `${urls.search_service}/count`,
  };
}

/** App-data service. Functions take the name of a collection. */
function appDataEndpoints({ name, appdata_service: baseURL }: ServiceURLs) {
  const v1 = `${baseURL}/v1`;
  const collections = `${v1}/qc-db`;
  return {
    baseURL,
    scans: `${v1}/scans`,
    scans_search: `${v1}/scans/_all`,
    spectrums: `${v1}/spectrums`,
    spectrums_search: `${v1}/spectrums/_all`,
    calibrations: `${v1}/calibrations`,
    verification_scans: `${v1}/verifications`,
    palettes: `${v1}/palettes`,
    palettes_search: `${v1}/palettes/_all`,
    palette_items: `${v1}/paletteItems`,
    palette_items_search: `${v1}/paletteItems/_search`,
    inspections: `${v1}/inspections`,
    inspections_search: `${v1}/inspections/_search`,
    image_upload: `${v1}/images/_upload`,
    generic_qtx_export: `${v1}/exportables/_qtx`,
    palette_share: `${v1}/sharedPalettes/_create`,
    shared_palette: `${v1}/sharedPalette`,
    palette_item_share: `${v1}/sharedItems/_create`,
    shared_palette_item: `${v1}/sharedItem`,
    upload_generic_collections: (name: string) => `${collections}/${name}`,
    search_generic_collections: (name: string) => `${collections}/${name}/_search`,
    qc_sync: {
      manifest: `${collections}/_sync/_manifest`,
      search: (name: string) => `${collections}/_sync/${name}/_search`,
    },
    shareable: {
      generic_document: (name: string) => `${collections}/${name}/_share`,
      update_share_status: (name: string) => `${collections}/${name}/_accept`,
      revoke: (name: string) => `${collections}/${name}/_revoke`,
      shared_with_me: (name: string) => `${collections}/${name}/_sharedWithMe`,
      shared_by_me: (name: string) => `${collections}/${name}/_sharedByMe`,
      search: (name: string) => `${collections}/${name}/_searchShared`,
    },
    /** The short links of shared folders begin with it. */
    shared_links: `${settings.shortLinkUrls[name]}/shared`,
    palette_share_legacy: `${settings.legacyFolderShareUrl}/share`,
  };
}

export const endpointsOf = (urls: ServiceURLs) => ({
  urls,
  server: serverEndpoints(urls),
  app_data: appDataEndpoints(urls),
});
