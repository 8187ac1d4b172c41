/** Tables of a product database. The search's names and columns are fixed by the published databases. */
export const tables = `
  CREATE TABLE metadata (key TEXT PRIMARY KEY NOT NULL, value TEXT);
  CREATE TABLE enum_batch (id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE);
  CREATE TABLE enum_illuminant (id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE);
  CREATE TABLE enum_observer (id INTEGER PRIMARY KEY, name TEXT NOT NULL UNIQUE);
  CREATE TABLE products (
    id INTEGER PRIMARY KEY, uuid TEXT NOT NULL UNIQUE, is_inspiration INTEGER NOT NULL DEFAULT 0,
    name TEXT, code TEXT, hex TEXT, vendor_order INTEGER, saturation REAL, brightness REAL, hue REAL);
  -- d50_l, d50_a and d50_b are the Lab under the row's own illuminant and observer.
  CREATE TABLE product_colors (
    id INTEGER PRIMARY KEY, product_id INTEGER NOT NULL REFERENCES products(id),
    d50_l REAL NOT NULL, d50_a REAL NOT NULL, d50_b REAL NOT NULL,
    batch_id INTEGER NOT NULL, illuminant_id INTEGER NOT NULL, observer_id INTEGER NOT NULL,
    model TEXT, hex TEXT, name TEXT, comp REAL, composition_position INTEGER);
  CREATE TABLE product_filters (
    id INTEGER PRIMARY KEY, product_id INTEGER NOT NULL REFERENCES products(id),
    key TEXT NOT NULL, val TEXT NOT NULL, key_translated TEXT, val_translated TEXT, kv_hash TEXT NOT NULL);
  CREATE TABLE product_attributes (
    id INTEGER PRIMARY KEY, product_id INTEGER NOT NULL REFERENCES products(id),
    key TEXT NOT NULL, val TEXT, val_translated TEXT);
  CREATE TABLE product_images (
    id INTEGER PRIMARY KEY, product_id INTEGER NOT NULL REFERENCES products(id),
    key TEXT NOT NULL, url TEXT NOT NULL);
  CREATE TABLE product_curves (
    product_id INTEGER NOT NULL, composition_position INTEGER NOT NULL,
    start INTEGER NOT NULL, step INTEGER NOT NULL, curve TEXT NOT NULL,
    PRIMARY KEY (product_id, composition_position)) WITHOUT ROWID;
  -- Holds the words only: reads all else from the attributes, and keeps no lengths of texts, as nobody ranks by them.
  CREATE VIRTUAL TABLE product_attributes_fts USING fts4(
    content="product_attributes", product_id, val_translated, notindexed=product_id,
    matchinfo=fts3);
`;

/** Made after the rows, which is quicker. The first one holds all that ranking reads. */
export const indexes = `
  CREATE INDEX idx_pc_match ON product_colors
    (batch_id, illuminant_id, observer_id, d50_l, d50_a, d50_b, product_id, composition_position);
  CREATE INDEX idx_pc_product ON product_colors (product_id);
  CREATE INDEX idx_pf_hash ON product_filters (kv_hash, product_id);
  CREATE INDEX idx_pf_product ON product_filters (product_id);
  CREATE INDEX idx_pa_product ON product_attributes (product_id);
  CREATE INDEX idx_pi_product ON product_images (product_id);
  CREATE INDEX idx_p_inspiration ON products (is_inspiration);
`;
