/** A product package of an account, as the account service describes it. */
export interface ProductSubscription {
  /** The account's own record of the package. */
  id: number;
  package_id: number;
  package_name: string;
  brand_id?: string;
  brand_name?: string;
  tags?: string[];
  is_platform_default?: boolean;
  features?: PackageFeature[];
  /** Where the library's archive lies. */
  published_urls?: string[];
  theme?: PackageTheme;
  /** How a list row names the package's products: attribute keys, or texts with keys in braces. */
  extras?: { header?: string | null; secondary?: string | null; line_3?: string | null } | null;
  /** Known once the library has started. */
  has_inspirations?: boolean;
}

export interface PackageFeature {
  id?: string;
  name?: string;
  options?: Record<string, unknown>;
}

/** Colours and pictures that a package brings along. */
export interface PackageTheme {
  app_name?: string;
  customer_name?: string;
  colors?: { splashBackgroundColor?: string; splashTextColor?: string };
  links?: { about_url?: string; terms_of_use?: string; customer_service_email?: string };
  images?: { banner?: { png?: string }; splash?: { png?: string } };
}
