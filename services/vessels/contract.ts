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

/** What the services of ships and ports are sent, and what they answer. Ships go by their MMSI, unless a field says otherwise. */
export const contract: Vessels = {
  // Filters are lists; without one, all ships are asked for. Beside `data`, the `status` "S" says that all went well.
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
  // Here `vesselId` is an MMSI, and times are in milliseconds.
  portCalls: {
    sends: `${page} portId vesselId startAta endAta`,
    answers: 'current size total content { portName portCountry timeInPortDay ata atd }',
  },
  // `flagCode2d` has three letters.
  futurePortCalls: {
    sends: `${page} portId startEta endEta etaAscending vesselType flagCode2d dwts`,
    answers: 'current size total',
  },

  // These two answer without the envelope. All three texts are what the user has typed.
  mapVesselFind: {
    sends: 'name mmsi imo sector flag minYear maxYear minDwt maxDwt pageSize',
    answers: feature(ship),
  },
  mapPortFind: {
    sends: 'condition { name countryId regionId AtoBviaC_only } pageSize start',
    answers: `data { ${port} }`,
  },
  // `env` is "prod" on the stage "pro".
  mapVesselSearch: { sends: 'limit keyword env', answers: feature(ship) },
  portSearch: { sends: 'limit keyword env', answers: feature(port) },
  vesselDetail: { sends: 'mmsi', answers: ship },
  terminals: {},
  berths: {},
  agencies: { sends: 'categoryCode bizType resultType pagination { pageIndex pageSize } portId' },

  // Without a span, the track is that of "3h".
  vesselTrack: { answers: 'features { properties { lon lat } }' },

  // No envelope either. `search` has "%" before and behind the text.
  graph: {
    sends: 'operationName query variables { search? }',
    answers: `data { search_vessel { mmsi imo name_of_ship vessel_id ship_type ship_type_sector ship_type_group sector
      year deadweight country_code flag length nrt gt breadth draught class_name country_of_build depth service_speed
      ais { name eta match_end_port } other_info { engine_builder engine_model ldt engine_design } } }`,
  },

  // The company's ships. `availability` 1 asks for those on the market; without it, all are meant.
  getFleetList: {
    sends: `${page} availability? deviceId`,
    answers: `fleet { total content { ${inFleet} } }`,
  },
  charteringGetMyFleet: { sends: page, answers: 'content { vesselName }' },
  updateVessel: { sends: 'id? vesselId openDate openPortId openPortName charteringType availability' },
  // The entry of a ship in the company's fleet; nothing, when she is not in it.
  fleetDetails: { answers: `${entry} eta destinationPort` },
  fixVessel: {
    sends: `id? vesselId availability anonymous? openDate openDateText? openPortId? openPortName charteringType?
      deviceId`,
  },
  fleetPositions: { answers: 'fleetItems { lon lat shipOwnerName destinationPort }' },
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
  'A ship and a port that the search of the home screen has found are looked up here, by the IMO number or the MMSI, and by the name. So are the ports of a voyage that do not say where they lie. Does that find them? Has a port its Chinese name as `nameZh`?':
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
  'Do these lie on the server given here, at this address, and is the method right?': {
    getFleetList: {},
    charteringGetMyFleet: {},
    updateVessel: {},
    fleetDetails: {},
    fixVessel: {},
    fleetPositions: {},
    vesselDetailGql: {},
  },
  'What are these sent, and what do they answer? The application does not ask for them yet.': {
    queryVesselsByCondition: { sends: '*', answers: '*' },
    portDistanceRouter: { sends: '*', answers: '*' },
    vesselDetailGql: { answers: '*' },
    vesselDetailForMap: { answers: '*' },
  },
}
