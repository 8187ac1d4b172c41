/**
 * Fixes what a paint order can ask for; OrderLine takes its types from the two lists, so a new
 * entry there widens them.
 */
export const TRISMERE_COLORS = [
  'White',
  'Gray',
  'Red',
  'Orange',
  'Yellow',
  'Green',
  'Blue',
  'Brown',
  'Tan',
  'Beige',
  'Black',
] as const;

export const TRISMERE_QUANTITIES = ['1 Quart', '2 Quart', '1 Gallon', '5 Gallon'] as const;

export interface OrderLine {
  color: (typeof TRISMERE_COLORS)[number];
  quantity: (typeof TRISMERE_QUANTITIES)[number];
}

export interface TrismereOrder {
  customerNumber: string;
  lines: readonly OrderLine[];
  purchaseOrder?: string;
  notes?: string;
}
