import type { paths } from '@/home/endpoints'
import { type Contract, namesOf } from '../contract'

type Home = Contract<typeof paths>
const { each, about } = namesOf<typeof paths>()

const place = '{ countryCode2d portName }'

/** What waits for a user, by the code of its line of business. */
export const tasks: Record<string, string | undefined> = {
  // A request for an offer has "Offered" in its `subType`, a time charter "TC".
  CH: `enquiryId offerId subType orderStatus quotationId cargoName vesselName expireTime laycanFrom laycanTo eta
    loadingPort ${place} dischargingPort ${place} volume volumeFrom volumeTo volumeUnit demurrage freight freightType
    tcDailyHire tcDailyHireUnit dailyHire dailyHireUnit anonymous`,
  // `id` is that of the order where `orderStatus` is "Unpaid", and else that of the request.
  SS: 'id orderStatus quotationId vesselName portName expireTime skus currency grandTotalAmount',
  PA: `rfqId quotationId supplyId status rfqNo vesselName portName eta ata atd quotationCount finalActualAmount
    actualPaidAmount`,
  // `id` is that of the enquiry.
  BU: `id quotationId subType rfqNo vesselName portName eta etd deliveryTime grades quotationCount finalActualAmount`,
  // `type` is 2 for some orders of categories.
  MS: 'rfqId type rfqNo serviceName vesselName portName eta currency totalAmount',
}

/** By which a line of business says that a task of its own has to be paid, and how much. */
export const unpaid: Record<string, string | undefined> = {
  BU: 'quotation',
  PA: 'totalAmount',
  MS: 'orderStatus',
}

/** What all general requests say of themselves. */
export const general = 'subCategory id rfqId rfqNo quotationCount'

const fieldsIn = (table: typeof tasks) => `arr { ${Object.values(table).join(' ')} }`

const question = 'deviceId keyword sortModule module? page { pageNo pageSize } channel'
const label = '{ display textColor backColor }'
const hit = `module tag dataId dataId2 name nameZh tagName tagNameZh remarks imageUrl companyId companyName storeId
  storeName imo mmsi eta vesselType countryCode lon lat charterType portName1 portNameZh1 portName2 portNameZh2
  laycanFrom laycanTo currency price priceType priceMax priceDisplay msrp uom productTag fixedTag promotion soldTimes
  viewedTimes sellingPoints sellingPointsZh snpLabel ${label} snpLabelZh ${label} createDate updateDate category
  serviceCode urlApp`
const article = 'featurePic subject content createdDate'

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  getHomeMyTasksInfo:
    'what waits for the user in each line of business (`type`), as offers to answer and orders to pay; `subType` “Offered” is a request for an offer, “TC” a time charter, and in ship supply `id` is that of the order where `orderStatus` is “Unpaid”, and else that of the request',
  activityPage: 'what the operator announces at the start of the application',

  homeSearch:
    'the search over everything on the market, one kind of hits (`module`) at a time; `channel` is “APP”, `sortModule` null, and `module` one of the codes that `searchCount` answers',
  searchCount: 'how many hits a search has of each kind, as a record from kind to number',
  searchSuggest: 'what to search for, while it is typed',
  searchHot: 'what is searched for most; `platform` is “HRB_APP”, `status` 1, `type` “PORPULAR”',
  accurateMatch: 'Later: what has exactly the name that is searched for',

  news: 'the news of the platform; `channel` is “articles”, “market” or “people”',
  newsSearch2: 'Later: a search for news',
  newsHistory: 'Later: notes that a user has read a piece of news',

  getNews: 'the news beside lists of products, all at once',
}

/** What the operator's servers are sent, and what they answer. */
export const contract: Home = {
  getHomeMyTasksInfo: { answers: `type ${fieldsIn(tasks)}` },
  activityPage: { answers: 'records { id remindMode }' },

  homeSearch: { sends: question, answers: `total content { ${hit} }` },
  accurateMatch: { sends: question, answers: `content { ${hit} }` },
  searchCount: { sends: question, answers: '*' },
  searchSuggest: { sends: 'channel keyword deviceId', answers: 'type data' },
  searchHot: { sends: 'platform status type', answers: 'content { keywordEn keywordZh appUrl webUrl }' },

  news: { sends: 'channel', answers: article },
  newsSearch2: {},
  newsHistory: {},
  getNews: { answers: `config { * } list { id }` },
}

/** Server and method of these are our guess. */
export const unplaced: Home = about('getHomeMyTasksInfo', 'news', 'getNews')

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Home> = {
  'Are general requests among the tasks too, and do they alone have a `subCategory`? We take their `id` as that of the quotation.':
    { getHomeMyTasksInfo: { answers: `arr { ${general} }` } },
  'Are there tasks of what has to be paid in other lines than ship supply? We know them by “UNPAID” in the `subType` of bunkers, by the `status` “A” of port calls and by the `orderStatus` “Unpaid” of marine services. Is this what is owed?':
    { getHomeMyTasksInfo: { answers: fieldsIn(unpaid) } },
  'Are the codes of `module` and `tag` those that `searchModules`, `charteringTypes` and `crewingTypes` in settings/codes.ts list? “Company” and “News” are guesses.':
    { homeSearch: { answers: 'content { content }' } },
  'Does this say how many hits there are in all, as `total`?': { accurateMatch: { answers: 'total' } },
  'Are news asked for by the number of those that are there already (`offset`) and of those that are wanted (`limit`)?':
    { news: { sends: 'offset limit', answers: 'id' } },
  'Has the list of news, which shows beside the lists of products, the fields of news?': {
    getNews: { answers: `list { ${article} }` },
  },
  'Which picture and which link has what you announce at the start of the application?': {
    activityPage: { answers: 'records { bannerImageUrl bannerUrl bannerName }' },
  },
  'Does a report of usage say by `element` “marine_service_home_pv” and `step` “F1” that somebody has opened marine services on the home screen?':
    {},
  'What are these sent? The application does not call them yet.': each({}, 'newsSearch2', 'newsHistory'),
}
