// None of these words is said of people, is a colour or a trade name, and no two of them name a real place that people
// know. They are mixed, as colours that follow one another take words that do.

/** Weather, light and surfaces. */
export const firstWords = `
  Early Midwinter Cloudless Morning Shaded Summery Raincloud Windblown Gusty Grainy Sunwashed Starlit Drizzly Pebbled
  Airy Snowbound Ferny Springtime Flowery Sunward Feathery Daylit Dappled Blustery Raindrop Midsummer Overcast Backlit
  Hazy Gleaming Moonbeam Foggy Moonrise Luminous Layered Crisp Windless Lamplit Candlelit Leafy Moonlit Autumnal
  Dawning Thawing Sunwarmed Mirrored Fogbound Rippled Harvest Brushed Rainswept Skylit Evening Midday Wintry Frosted
  Noonday Snowmelt Windswept Burnished Icebound Reflected Afternoon Daybreak Glinting Misted Sunlit`
  .trim()
  .split(/\s+/);

export const places = `
  Cove Meadow Rooftop River Orchard Dune Courtyard Lake Ridge Porch Forest Pier Valley Garden Reef Cabin Prairie
  Lagoon Bridge Hillside Vineyard Shore Tower Canyon Pond Farmhouse Grove Island Terrace Steppe Jetty Pasture Archway
  Fjord Woodland Balcony Coast Quarry Windmill Marsh Hilltop Fountain Trail Estuary Barn Plateau Hedgerow Wharf
  Pergola Lakeside Cornfield Veranda Crag Riverbank Avenue Lowland Boathouse Clearing Patio Headland Paddock
  Footbridge Millpond Sundeck Gazebo Sandbank Treeline Pavilion Waterfall Lawn Seawall Cottage Grassland Boardwalk
  Cliffside Driveway Islet Hayfield Footpath Lighthouse Foothill Plaza Riverbed Arbor Outcrop Boulevard Lakeshore
  Farmland Viaduct Dockside Hayloft Gorge Promenade Campsite Ledge Heathland Roadside Boatyard Watermill Lookout
  Stairway Sandbar Bluff Aqueduct Farm Waterfront Peak Towpath Wayside Shipyard Coastline Pathway Boatshed Seashore
  Granary Sawmill Bandstand Treehouse Walkway Portico Beacon Seaport Seafront Doorstep Rockery Atrium Haystack
  Lakefront`
  .trim()
  .split(/\s+/);
