import type { paths } from '@/vessels/endpoints'
import type { Contract } from '../contract'

type Vessels = Contract<typeof paths>

const page = 'page { pageNo pageSize }'
const feature = (properties: string) => `type id geometry { type coordinates } properties { ${properties} }`
const ship = 'vessel_id mmsi imo name hdg countryCode flag_code lon lat'
const port = 'id name unctad countryCode flag_code country_code lon lat others { timezone }'
const entry = 'id vesselId vesselName availability anonymous openDate openPortId openPortName'

const inFleet = `${entry} vesselType shipType vesselFlagCode2d lon lat destinationPort eta buildYear imo mmsi dwt volume
  charteringType`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  vesselList:
    'all ships at sea with their positions, for the map, narrowed by lists of types, sizes and ages; the `status` “S” beside the data is a success',
  latestPosition: 'course and time of a ship’s last position report, by her MMSI',
  onRouteStatus: 'from which port to which a ship is on her way, by her MMSI',
  portCalls:
    'the calls that a ship has made at ports, or a port has had; `vesselId` is an MMSI, times are in milliseconds',
  futurePortCalls: 'the ships that are expected at a port; `flagCode2d` has three letters',
  vesselValuation: 'what a ship on the map is worth',
  weather: 'wind and temperature at a ship’s position',

  mapVesselFind:
    'ships by name, IMO number or MMSI, for the map; all three are what the user has typed, and the answer has no envelope',
  graph:
    'the register of ships (GraphQL): all particulars of a ship, or a search by name; `search` has “%” before and behind the text, and the answer has no envelope',
  mapPortFind: 'ports by name, for the map; the answer has no envelope',
  mapVesselSearch:
    'ships by a keyword, where the first search has found none; `env` is “prod” on the stage “pro”',
  portSearch: 'ports by a keyword, with their position; `env` is “prod” on the stage “pro”',
  vesselDetail: 'a ship’s position and flag, by her MMSI',
  terminals: 'the terminals of a port on the map',
  berths: 'the berths of a terminal, with the largest ship that each takes',
  agencies: 'the port agencies at a port',

  getFleetList:
    'the company’s own ships, or those that a guest has posted; `availability` 1 asks for those on the market, and without it for all',
  charteringGetMyFleet: 'the company’s own ships, whether on the market or not, to choose one for an offer',
  updateVessel: 'puts an own ship on the market, or changes where and when she becomes free',
  fleetDetails: 'the entry of one ship in the company’s fleet; nothing where she is not in it',
  fixVessel: 'changes or ends what the market is told of an own ship, as once she is fixed',
  fleetPositions: 'the positions of all own ships, for the map',

  vesselTrack: 'Later: the track of a ship, by her MMSI, over a period such as “3h”',
  queryVesselsByCondition: 'Later: ships on the sea map, by conditions',
  portDistanceRouter: 'Later: the sea way between ports',
  vesselDetailGql: 'Later: all particulars of a ship, by her id',
  vesselDetailForMap: 'Later: the particulars of a ship that the map shows, by her id',
}

/** What the services of ships and ports are sent, and what they answer. Ships go by their MMSI, unless a field says otherwise. */
export const contract: Vessels = {
  vesselList: {
    sends: 'limit vesselType? dwtRange? ageRange?',
    answers: `type features { ${feature('vesselId vesselName vesselType hdg mmsi')} }`,
  },
  latestPosition: { answers: 'features { properties { cog ts_pos_utc } }' },
  onRouteStatus: {
    sends: 'mmsi bestFitting',
    answers: `status fromPortName fromPortCountry fromPortCountryName fromDistanceMeter latestDepartureTime
      toPortName toPortCountry toPortCountryName toDistanceMeter vesselLatestStatus { eta }`,
  },
  portCalls: {
    sends: `${page} portId vesselId startAta endAta`,
    answers: 'current size total content { portName portCountry timeInPortDay ata atd }',
  },
  futurePortCalls: {
    sends: `${page} portId startEta endEta etaAscending vesselType flagCode2d dwts`,
    answers: 'current size total',
  },

  mapVesselFind: {
    sends: 'name mmsi imo sector flag minYear maxYear minDwt maxDwt pageSize',
    answers: feature(ship),
  },
  mapPortFind: {
    sends: 'condition { name countryId regionId AtoBviaC_only } pageSize start',
    answers: `data { ${port} }`,
  },
  mapVesselSearch: { sends: 'limit keyword env', answers: feature(ship) },
  portSearch: { sends: 'limit keyword env', answers: feature(port) },
  vesselDetail: { sends: 'mmsi', answers: ship },
  terminals: {},
  berths: {},
  agencies: { sends: 'categoryCode bizType resultType pagination { pageIndex pageSize } portId' },

  vesselTrack: { answers: 'features { properties { lon lat } }' },

  graph: {
    sends: 'operationName query variables { search? }',
    answers: `data { search_vessel { mmsi imo name_of_ship vessel_id ship_type ship_type_sector ship_type_group sector
      year deadweight country_code flag length nrt gt breadth draught class_name country_of_build depth service_speed
      ais { name eta match_end_port } other_info { engine_builder engine_model ldt engine_design } } }`,
  },

  getFleetList: {
    sends: `${page} availability? deviceId`,
    answers: `fleet { total content { ${inFleet} } }`,
  },
  charteringGetMyFleet: { sends: page, answers: 'content { vesselName }' },
  updateVessel: { sends: 'id? vesselId openDate openPortId openPortName charteringType availability' },
  fleetDetails: { answers: `${entry} eta destinationPort` },
  fixVessel: {
    sends: `id? vesselId availability anonymous? openDate openDateText? openPortId? openPortName charteringType?
      deviceId`,
  },
  fleetPositions: { answers: 'fleetItems { lon lat shipOwnerName destinationPort }' },
}

/** Server and method of these are our guess. */
export const unplaced: Vessels = {
  getFleetList: {},
  charteringGetMyFleet: {},
  updateVessel: {},
  fleetDetails: {},
  fixVessel: {},
  fleetPositions: {},
  vesselDetailGql: {},
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Vessels> = {
  'How does the graph take the id of a ship in `vessels_ihs`: as `where: {vessel_id: {_eq: $id}}` with a `String!`? Without the right form, no page of a ship opens. Or shall her record come from “GET hrbdata/vessel/detail/{environment}/{id}”, and which fields has it there?':
    { graph: { sends: 'variables { id? }' } },
  'Has a ship in `vessels_ihs` all of these fields? The graph refuses the whole query for one that it does not know.':
    {
      graph: {
        answers: `data { vessels_ihs { vessel_id mmsi imo name_of_ship exname callsign country_code flag class_name
          ship_type sector deadweight year country_of_build length breadth depth draught vesselType { main_category }
          ais { lon lat hdg cog sog nav_status draught pos_update_time source eta etd_time match_start_port
            match_end_port port_uncatd_start { unctad } port_uncatd_end { unctad } } } }`,
      },
    },
  'Has a ship in `search_vessel` these fields too, by which she is valued?': {
    graph: {
      answers: 'data { search_vessel { standard_subtype other_info { ice_capable gearless } } }',
    },
  },
  'Is this sent the same as the valuation of the market tools? And does it answer its list, with “Min Value” and “Max Value” as `fieldName`, or a record with `minValue` and `maxValue`?':
    {
      vesselValuation: {
        sends: 'name dwt? subtype yearBuild? imo countryOfBuild? ldt? iceClass geared',
        answers: 'fieldName value minValue maxValue',
      },
    },
  'What is this asked for with, and under which names does it answer the speed of the wind (knots), its direction (degrees) and the temperature (°C)?':
    { weather: { sends: 'lon lat', answers: 'speed temp direction' } },
  'Which fields has a ship that is expected at a port?': {
    futurePortCalls: {
      answers: 'content { vesselId vesselName vesselType countryCode dwt fromPortName eta }',
    },
  },
  'Under which names do a terminal, its berths and the agencies of a port come?': {
    terminals: { answers: 'id terminalName' },
    berths: { answers: 'berthName maxLoa maxDraft berthLength dwt maxBeam maxDisplacement draught' },
    agencies: { answers: 'id name logoUrl' },
  },
  'How do these answer their lists? We read bare ones and those under `list`, `companyList` or `content`, with the usual envelope and without it.':
    { agencies: {}, terminals: {}, berths: {} },
  'A ship and a port that the search of the home screen has found are looked up here, by the IMO number or the MMSI, and by the name. So are the ports of a voyage that do not say where they lie. Does that find them? Has a port its Chinese name as `nameZh`, and the same `id` or UN/LOCODE (`unctad`) as in the other lists? Ports that share their name are told apart by these.':
    { mapVesselFind: {}, portSearch: { answers: 'properties { nameZh }' } },
  'The map loads its ports by itself, from the layer “gis:ports_v2” of the server PORT_LAYER_URL. Which fields has a port there besides its `id`? We show `name`, `nameZh`, `countryCode`, `unctad` and `others.timezone`.':
    {},
  'Does the map service answer at these addresses of MAPBOX_HOST what styles name by “mapbox://”: “styles/v1/…”, “styles/v1/…/sprite”, “fonts/v1/…” and, for sources, “v4/….json”? Where tiles lie on another host, do their addresses bring the token along? Can your style name places in the language of the user? We add `language=zh`.':
    {},
  'Whoever looks for cargoes can put any ship on the market by this. Where she is not in the company’s fleet yet, no `id` goes along: does she join it then?':
    { updateVessel: {} },
  'Under which names does this take the ship and the company?': {
    fleetDetails: { sends: 'vesselId companyId' },
  },
  'Has a ship of the whole fleet the same fields as in `getFleetList`?': {
    charteringGetMyFleet: { answers: `total content { ${inFleet} }` },
  },
  'Which fields has a ship of the fleet besides her position: her id, name, sector and heading?': {
    fleetPositions: { answers: 'fleetItems { vesselId vesselName vesselType hdg }' },
  },
  'What are these sent, and what do they answer? The application does not ask for them yet.': {
    queryVesselsByCondition: { sends: '*', answers: '*' },
    portDistanceRouter: { sends: '*', answers: '*' },
    vesselDetailGql: { answers: '*' },
    vesselDetailForMap: { answers: '*' },
  },
}
