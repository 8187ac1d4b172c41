/** The one operator of the print-quality service. The password shows whether requests are built with escaping. */
export const printOperator = { Account: 'demo', OperatorLogin: 'operator', OperatorPassword: 'a<b&c' };

/**
 * Provides sample products for the print-quality service: products hold objects, objects hold
 * tracks, and `track` builds each track from a full set of defaults. `changes` is spread last and
 * replaces whole fields, so `{ Tolerances: { dE76: 3 } }` leaves no `dE2000` behind. By default
 * numbers are sent as strings, but the variants differ on purpose in type and spelling: an
 * `IlluminationAngle` is '45' or 45, an `Aperture` '12', '12mm' or '12 mm'. Making them uniform
 * would take these cases out of the data.
 */
const track = (TrackID: string, TrackName: string, [L, a, b]: number[], changes: object = {}) => ({
  TrackID,
  TrackName,
  AngleConfiguration: 'Annular',
  GeometryChoice: 'Single',
  IlluminationAngle: '45',
  MeasurementAngle: '0',
  MeasurementCondition: 'M2',
  Aperture: '12',
  MeasurementType: '1',
  L_ref: String(L),
  a_ref: String(a),
  b_ref: String(b),
  Illuminant: 'D50',
  Observer: '2',
  Tolerances: { dE2000: '2.0' },
  ...changes,
});

/**
 * Reference colors as L, a and b, the order in which `track` takes them apart: this one is sent as
 * '54', '-37' and '-50'. The cyan track of the box's lid has its own values, so a change here
 * doesn't reach it.
 */
const cyan = [54, -37, -50];
const magenta = [48, 75, -4];
const yellow = [88, -5, 93];
const black = [16, 0, 0];

/** What customers have printed. The app offers only tracks that its instruments can measure. */
export const printProducts = [
  {
    ProductID: '1',
    ProductName: 'Box',
    objects: [
      {
        ObjectID: '11',
        ObjectName: 'Lid',
        Tracks: [
          track('7', 'Cyan', [51.84, 0, 0]),
          track('8', 'Magenta', magenta, { IlluminationAngle: 45 }),
          track('9', 'Yellow', yellow, { Aperture: '8' }),
          track('10', 'Black', black, { MeasurementCondition: 'M1' }),
        ],
      },
      {
        ObjectID: '12',
        ObjectName: 'Base & Sides',
        Tracks: [
          track('20', 'Magenta', magenta, { AngleConfiguration: 'Single', Aperture: '12mm' }),
          track('21', 'black', black, { Tolerances: { dE76: 3 } }),
        ],
      },
    ],
  },
  {
    ProductID: '2',
    ProductName: 'folded Leaflet',
    objects: [
      {
        ObjectID: '21',
        ObjectName: 'Cover',
        Tracks: [track('30', 'Yellow', yellow, { GeometryChoice: 'SingleAngle', Aperture: '12 mm' })],
      },
    ],
  },
  {
    ProductID: '3',
    ProductName: 'Bottle Label <500 ml>',
    objects: [
      { ObjectID: '31', ObjectName: 'Front', Tracks: [track('40', 'Cyan', cyan)] },
      { ObjectID: '32', ObjectName: 'Back', Tracks: [] },
    ],
  },
  {
    ProductID: '4',
    ProductName: 'Poster',
    objects: [
      { ObjectID: '41', ObjectName: 'Test Strip', Tracks: [track('50', 'Cyan', cyan, { Aperture: '8' })] },
    ],
  },
  {
    ProductID: '5',
    ProductName: 'Carrier Bag',
    objects: [
      {
        ObjectID: '51',
        ObjectName: 'Logo',
        Tracks: [track('60', 'Brand Red', [47, 68, 48], { Tolerances: { dE2000: '1.5', dE76: '3' } })],
      },
    ],
  },
];
