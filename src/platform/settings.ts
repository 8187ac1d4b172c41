import build from '../../services/settings.development.json';
import { host } from './host';

const base = host.servicesUrl ?? process.env.EXPO_PUBLIC_SERVICES_URL ?? build.publicURL;
const at = (path: string) => `${base}${path}`;

const serviceUrls = (name: 'production' | 'staging', root: string) => ({
  name,
  auth_service: at(`${root}/cas`),
  search_service: at(`${root}/ss/v2`),
  appdata_service: at(`${root}/appdata`),
  color_library_service: at(`${root}/qp`),
});

/** Everything a deployment decides: service addresses, keys and tokens, and the links that the app opens. */
export const settings = {
  productionServiceUrls: {
    ...serviceUrls('production', ''),
    product_download: [at('/store'), at('/mirror')],
  },
  stagingServiceUrls: {
    ...serviceUrls('staging', '/staging'),
    product_download: [at('/staging/store')],
  },
  /** A library that everybody can read: whoever gets an answer reaches the production servers. */
  connectionProbeUrl: at('/store/quillet-product-db-zips/v1/qp-dbs-2131.zip'),
  apiToken: build.apiToken,
  libraryAccessKey: build.libraryAccessKey,
  paletteShareToken: build.paletteShareToken,
  platformIds: build.platformIds as Record<string, string>,
  anonymousDomains: build.anonymousDomains,
  developerEmails: build.developerEmails,
  popularBrands: build.popularBrands,
  bucket: build.bucket,
  contentStoreUrl: at('/store'),
  filesUrl: at('/files'),
  /** What services have called the same place while only their own machine could reach them. */
  localFilesUrl: `${build.publicURL}/files`,
  imageResizeUrl: at('/resize'),
  reportLinkUrl: at('/reports'),
  /** Hosts whose links open the app, by edition. */
  appLinkDomains: build.appLinkDomains,
  /** The app shows documents below these addresses itself. Files that users have uploaded lie elsewhere. */
  ownPages: [
    at('/pages/'),
    at('/staging/pages/'),
    ...Object.values(build.appLinkDomains).map((domain) => `https://${domain}/`),
  ],
  corvaneUrl: at('/corvane/api/v1'),
  /** The short links of shared folders lead below them. */
  shortLinkUrls: { production: at(''), staging: at('/staging') },
  /** Shares the folders of editions without short links, whatever the environment. */
  legacyFolderShareUrl: at('/dudurur'),
  brokerUrl: base.replace(/^http/, 'ws'),
  analytics: { endpoint: at('/analytics'), key: build.analyticsKey },
  push: { url: at('/push'), appIds: build.pushAppIds as Partial<Record<string, string>> },
  supportUrl: at('/support'),
  /** What users write of the app goes to all of `to`. */
  feedbackMail: {
    from: build.mailSenders.noReply,
    to: ['contact@quillet.example.com', 'app-feedback@quillet.example.com'],
  },
  /** Tells people that they may use a job of quality control. */
  jobAccessMail: {
    from: build.mailSenders.noReply,
    logoUrl: at('/logos/v1/Quillet.png'),
    googlePlay: { listingUrl: at('/pages/google-play'), badgeUrl: at('/logos/v1/Google%20Play.png') },
    appStore: { listingUrl: at('/pages/app-store'), badgeUrl: at('/logos/v1/App%20Store.png') },
  },
  /** Where the help pages lie; their pictures can be had in any size. */
  helpContentUrl: base,
  /** Films of the help pages, and a still of each. */
  helpVideos: { pagesUrl: at('/pages/videos'), stillsUrl: at('/pages/video-stills') },
  factoryUrl: at('/factory'),
  brandLogosUrl: at('/logos'),
  roomPreviewsUrl: at('/rooms'),
  formulationSigningUrl: at('/signing'),
  /** Shared by all apps, so that a till can tell a formulation code of theirs. */
  formulationSigningConstant: build.formulationSigningConstant,
  /** Stores are looked for around `fallbackPosition` when the phone doesn't say where it is. */
  storeFinder: { url: at('/stores'), fallbackPosition: build.storeFinderPosition },
  /** Tiles of a web map, by level, column and row. */
  mapTilesUrl: at('/map-tiles'),
  printQualityUrl: at('/print-quality'),
  /** What the login for print inspections starts with. */
  printQualityDemoLogin: { accountname: '', operatorname: '', password: '' },
  /** `defaultPhotoUrl` is the room that people paint before they take a picture of their own. */
  wallPainter: { url: at('/walls'), defaultPhotoUrl: at('/pages/room.jpg?w=1200') },
  /** Where the Daxmoor edition lists the products closest to a scan. */
  daxmoorProductsUrl: at('/pages/products-listing'),
  /** The Mirvo edition's guarantee, and the pictures to choose its conditions by. */
  mirvoGuarantee: { documentUrl: at('/pages/mirvo/guarantee.pdf'), picturesUrl: at('/pages/mirvo') },
  /** Requests for steel samples go to the user's own address; these two get a copy. */
  mirvoSamples: {
    sender: build.mailSenders.mirvoSamples,
    makerMailbox: 'sample-requests@quillet.example.com',
    firmMailbox: 'sample-desk@mirvo.example.com',
  },
  /** Where the Falcrest edition sells and shows its products, and who gets the requests for other colours. */
  falcrest: {
    customMatch: {
      sender: build.mailSenders.noReply,
      mailbox: 'custom-match@falcrest.example.com',
    },
    homeUrl: at('/pages/falcrest'),
    modelViewerUrl: at('/pages/falcrest/us-en/trenvisor/models?category=483114'),
  },
  /** What users of the Orvik edition read of its successors, and where they get them. */
  orvikSuccessors: {
    articleUrl: at('/pages/orvik/migrating-from-the-tamsel-app'),
    apps: {
      orvikPlus: { android: 'com.example.orvikplus', ios: '6400000001' },
      pravel: { android: 'com.example.pravel', ios: '6400000002' },
    },
  },
  /** A code on large screens, for phones that want to match what they show. */
  matchCodeUrl: at('/pages/tv-qr-match.png'),
  partnerSupportUrl: at('/pages/partner-support'),
  /** Where users of iPhones review the app that `app` names, when the system doesn't ask them itself. */
  appStoreUrl: at('/pages/app-store'),
  /** Orders of paint go through the maker's mailbox; customers ask the firm itself. */
  trismere: { orderMailbox: build.mailSenders.orders, contactEmail: 'orders@trismere.example.com' },
  links: {
    privacyPolicy: at('/pages/privacy'),
    termsOfUse: at('/pages/terms'),
    colorZephor2: at('/pages/color-zephor-2'),
    chinesePrivacyPolicy: at('/pages/privacy.pdf'),
    chineseTermsOfUse: at('/pages/terms.pdf'),
  },
};
