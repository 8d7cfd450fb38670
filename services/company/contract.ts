/*
 * Describes as plain data what the operations for company pages, catalogues, open positions and
 * feedback are for, what they are sent and what they answer. Fields are written as strings of
 * names parted by white space, with braces around the fields of a nested record and a question
 * mark after an optional one; the constants hold lists that several strings share or that would
 * make one too long. `purposes` explains each operation, `contract` gives the fields, and
 * `unplaced` and `assumed` mark what is still open. An operation can stand in more than one of
 * them, so a change to it may need an edit in each.
 */
import type { paths } from '@/mybusiness/endpoints'
import { type Contract, namesOf } from '../contract'

/**
 * Allows gaps, as `contract` shows by leaving out `coverageRegions` and `addProduct`, whose fields
 * stand under their questions in `assumed`. `purposes` is a full `Record` instead, so a new entry
 * in `paths` does not compile until it is explained there.
 */
type Own = Contract<typeof paths>
/**
 * Both helpers get the names of the operations through the type argument, so a misspelt one can be
 * caught when compiling. `about` points to operations without giving any fields, for questions
 * that concern them as a whole; `each` takes one set of fields for several operations, as with the
 * `id` of both levels of categories.
 */
const { each, about } = namesOf<typeof paths>()

/**
 * Belongs inside the nested `contact` of `supplierXCompanyDetail`. The bare word `phone` earlier
 * in that same string is a field of the company itself and has nothing to do with this constant.
 */
const phone = 'phoneCountryCode phoneDialingCode'
/**
 * Stands beside `contact` in the same answer, not within it. Unlike `phone`, it includes the
 * number and not just the codes.
 */
const general = 'generalContactCountryCode generalContactDialingCode generalContactPhoneNo'
/**
 * What a row of news has for visitors and for the company alike. The two lists differ in what
 * follows: `supplierXNews` adds `content`, while `findEditNewsList` adds `data`, a JSON text that
 * has the content inside. Publishing does not use this list, as it sends no `updateDate` and its
 * `id` is optional.
 */
const news = 'id subject featurePic updateDate'
/**
 * Shared by both directions: `modifyCompanyInfo` and `addGTC` send a section in this form, and
 * `getGtcDocuments` answers with such sections. `json` is a text to be parsed, not a nested
 * record, which is why no braces follow it.
 */
const section = 'name json'
/**
 * The marks of the company as a whole. The `rating` within `reviews` in the same answer is that of
 * a single review, so the name occurs there twice with different meanings.
 */
const ratings = 'rating serviceRating qualityRating priceRating'
/**
 * Read and saved in the same form. The `*` covers whatever else the record has: a save has to
 * return those fields as they came, so they must be kept from the answer until then.
 */
const coverage = 'nationalities vesselTypes *'
/**
 * The language is nested here, as `detailLocale` within `content`, whereas `getUomList` sends it
 * at the top level. Two operations share the form but not the meaning of `id`: one asks for a
 * product, the other for what can be specified in a category.
 */
const inLanguage = 'id content { detailLocale }'
/**
 * The fields that a product has both when it is read and when it is saved, so a name added here is
 * sent as well as expected back. `price` is left out on purpose of that: only answers have it. A
 * fixed price is saved as a range with equal ends, so 12 goes out as `priceMin` 12 and `priceMax`
 * 12.
 */
const product = 'name images { url uid } priceType priceMin priceMax uom'
/**
 * The body of a saved product without its `id`. `editProduct` puts the `id` in front, while
 * `addProduct` wraps this as an entry of `addArrays` next to a `userId`. Each of the `specs` is a
 * pair: the specification and the choice made for it.
 */
const written = `${product} languageType descLink categoryId companyId specs { specId specItemId } standardProductId?`

/**
 * Shared by the two operations that answer with one product, by its id alone or in one language.
 * `specs` has no inner fields here; they stand in `assumed`, since the name of the chosen item is
 * in question. The line break and the indent are part of the string, so they must count as white
 * space between names just as a blank does.
 */
const content = `id ${product} price descLink details categories categoryCode categoryId subCategory standardProductId specs
  companyId companyName companyLocation logoUrl hrbCreditAcceptable addToCart`

/** What each operation is for, as the list for the operator says it. */
export const purposes: Record<keyof typeof paths, string> = {
  supplierXCompanyDetail:
    'all that a company tells of itself on its public page; in banners, `selected` is the text “true” or “false”, and visitors see the contact only where `hasContacts` is true',
  supplierCompanyDetail: 'a company in short, for whoever reviews it: logo, country, rating',
  selectCompanyInfo: 'Later: the record of a company, by its id',
  modifyCompanyInfo:
    'saves one section of a company’s public page; `json` is the section as a JSON text, in which a licence has its address as `path`, and a contact is called `contactName`',
  getGtcDocuments:
    'all sections of the company’s own page; of these, only its general terms and conditions (“gtcDocuments”) are read',
  addGTC: 'saves the documents with a company’s general terms and conditions, as the section “gtcDocuments”',
  supplierXNews: 'the news that a company has published, for visitors; `offset` counts rows',
  getNewsDetails: 'the text of one piece of company news: the answer is the text itself',
  findEditNewsList:
    'the company’s own news, for changing them; `data` of a row is a JSON text with the `content`',
  supplierXAddNews: 'publishes a piece of company news, or changes the one whose `id` goes along',
  supplierXDeleteNews: 'deletes a piece of company news',
  supplierXPortCoverage: 'the ports in which a company works',
  coverageRegions: 'the regions of the world from which a company chooses its ports',
  coverageCountries: 'the countries of one region, from which a company chooses its ports',
  coveragePortsIn: 'the ports of one country, from which a company chooses its own',
  addPortCoverage: 'adds ports to those in which a company works',
  removePortCoverage: 'takes a port out of those in which a company works',
  supplierXBusinessCoverage: 'for which nationalities and types of vessels a manning agency works',
  supplierXEditBusinessCoverage:
    'saves for which nationalities and types of vessels a manning agency works; whatever else the record has goes back as it came',
  supplierXReviews: 'the reviews that a company got, with the marks that they come to',
  sendMessage: 'a visitor’s message to a company, which the platform passes on',

  supplierXProducts:
    'the products that one company sells by itself, for visitors and for managing them; `sortBy` is “date”, `sortType` “desc”',
  getStoreManagementList: 'Later: the products of one store, for managing them',
  supplierXProductContent: 'Later: one product with its description, by its id alone',
  supplierXGetProductContentForLanguage:
    'one product with its description in one language, for changing it; the long text lies behind `descLink`',
  supplierXProductDelete: 'deletes a product from a company’s catalogue',
  addProduct: 'adds a product to a company’s catalogue',
  editProduct: 'saves a changed product; a fixed price goes out as both ends of a range',
  setProductVisible: 'shows a product to visitors (`visible` 1) or hides it (0)',
  getUomList: 'the units in which products are sold',
  supplierXGetProductContentCategoryspec:
    'what can be specified of the products of one category, with the choices',
  getCategoryFirstLevel: 'the highest categories of products, by the `id` of the user',
  getCategorySecondLevel: 'the categories of products below one',
  getCategoryProducts:
    'Later: standard products of one category, by name, from which a company takes its own',
  getCategorySpec: 'Later: the fields by which the products of one category are specified',

  getOpenPositionList:
    'where and when a company’s vessels become free; `status` is “1” for open and “0” for closed, `isSearchable` “0” for hidden',
  updateOpenPosition: 'saves where and when one vessel becomes free; the day goes out as “05 Mar 2036”',
  getCompanyFleetList: 'the vessels of a company, on its public page',

  sentFeedback: 'what a user has told the platform about the application, and whether there is an answer',
  sentFeedbackDetail: 'one message of a user to the platform about the application, with all answers',
  addToFeedback: 'adds to a message that a user has written to the platform about the application',
}

/** What the pages of companies, their catalogues and the feedback of users are sent, and what they answer. */
export const contract: Own = {
  supplierXCompanyDetail: {
    answers: `rating portUri companyIntro location address countryName countryCode state city email phone postCode
      established transaction bussiType licenses { name uri } bannerImages { path selected } telephone ${general}
      companyName isVerify isDirectSale hasBussinessType logoUrl hasContacts
      contact { name department designation email mobile ${phone} }`,
  },
  supplierCompanyDetail: { answers: 'logoUrl companyId companyName countryName countryCode rating total' },
  selectCompanyInfo: { sends: 'id' },
  modifyCompanyInfo: { sends: section },
  getGtcDocuments: { answers: `data { ${section} }` },
  addGTC: { sends: section },
  supplierXNews: { answers: `data { ${news} content }` },
  findEditNewsList: { sends: 'subject?', answers: `data { ${news} data }` },
  getNewsDetails: {},
  supplierXAddNews: { sends: 'id? subject content featurePic' },
  supplierXDeleteNews: { sends: 'id' },
  supplierXPortCoverage: { answers: 'countryName portName countryCode' },
  supplierXBusinessCoverage: { answers: coverage },
  supplierXEditBusinessCoverage: { sends: coverage },
  supplierXReviews: {
    answers: `${ratings} total verifiedTime reviews { id logo userCompanyName completeTime review rating }`,
  },
  sendMessage: { sends: 'targetCompanyId name email message' },

  supplierXProducts: {
    sends: 'pageSize startPage storeId sortBy sortType name?',
    answers: 'content { acceptLanguage visible }',
  },
  getStoreManagementList: { sends: 'offset type limit storeId' },
  supplierXProductContent: { sends: 'productId', answers: content },
  supplierXGetProductContentForLanguage: {
    sends: inLanguage,
    answers: content,
  },
  supplierXProductDelete: { sends: 'productId' },
  setProductVisible: { sends: 'productId visible' },
  editProduct: { sends: `id ${written}` },
  getUomList: { sends: 'detailLocale', answers: 'uom description' },
  supplierXGetProductContentCategoryspec: { sends: inLanguage },
  getCategoryFirstLevel: { sends: 'id', answers: 'name' },
  getCategorySecondLevel: { sends: 'id userId', answers: 'name' },
  getCategoryProducts: { sends: 'categoryId name pageSize startPage', answers: 'content' },
  getCategorySpec: { sends: '*' },

  getOpenPositionList: {
    answers: 'id nameOfShip countryCode shipType openDate openPort status isSearchable',
  },
  updateOpenPosition: { sends: 'id nameOfShip status openDate openPort openPortId? isSearchable' },
  getCompanyFleetList: { answers: 'nameOfShip shipType imo mmsi countryCode flagCode' },
}

/**
 * Used for the regions alone. The countries and ports below them spell out their own fields,
 * because the name of each is called differently: `regionName`, `countryName`, `name`.
 */
const place = 'id regionName'
/**
 * A user's message and each answer to it have these fields in common, so `sentFeedbackDetail` uses
 * them twice, once for the message and once within `replies`. The `id` is added outside, for
 * messages only: `addToFeedback` sends an `id` too, but none is expected on a reply.
 */
const reply = 'author content pictures createTime'

/** Server and method of these are our guess. */
export const unplaced: Own = {
  ...about('getGtcDocuments', 'addGTC', 'findEditNewsList', 'getNewsDetails', 'addProduct', 'editProduct'),
  ...about('setProductVisible', 'getUomList', 'getCategoryFirstLevel', 'getCategorySecondLevel'),
  ...about('getCategoryProducts', 'getCategorySpec', 'selectCompanyInfo'),
  ...about('getOpenPositionList', 'updateOpenPosition', 'getCompanyFleetList'),
}

/** What nobody has confirmed: questions to the operator, with the fields that hang on them. */
export const assumed: Record<string, Own> = {
  'Will an open position also say the id of its port? Until then, a change goes out without one unless a port is chosen.':
    { getOpenPositionList: { answers: 'openPortId' } },
  'Where a company has no section “gtcDocuments” yet, may the application make it? Until then it cannot save its first terms.':
    about('addGTC'),

  'Do the details of a company, its licences and its news come in the language of their reader? A section is saved whole: what does the save of somebody who reads in Chinese leave of the English texts?':
    about('supplierXCompanyDetail', 'modifyCompanyInfo', 'findEditNewsList', 'supplierXAddNews'),
  'Does the answer hold the list of news as its `data`, or is it the list itself? We read both.':
    about('supplierXNews'),

  'Which keys have `nationalities` and `vesselTypes`? We offer codes of three letters (“PHL”), and the names that `crewVesselTypes` has in settings/codes.ts; whatever else is stored stays.':
    about('supplierXBusinessCoverage', 'supplierXEditBusinessCoverage'),
  'How is a covered port taken out again: by an id that its row has?': {
    supplierXPortCoverage: { answers: 'id' },
    removePortCoverage: { sends: 'portId' },
  },
  'Are the regions, their countries and the ports of a country asked for here, and ports added by this record?':
    {
      coverageRegions: { answers: place },
      coverageCountries: { answers: 'id countryName countryCode3d' },
      coveragePortsIn: { answers: 'id name' },
      addPortCoverage: { sends: 'regionId countryCode portIds' },
    },

  'Has a product these fields in the list of its company? `category` is its kind, as `ITEM_TYPE` in settings/codes.ts has it.':
    {
      supplierXProducts: {
        answers: `content { id ${product} price category categoryCode categoryName companyName addToCart createdDate
          commencementDate duration minimumAttendee }`,
      },
    },
  'Which words stand in the `acceptLanguage` of a product? We take what begins with “zh” or “Chinese” for Chinese, and all else for English.':
    about('supplierXProducts'),
  'Does the `price` of a product follow when a fixed price is saved, which sends `priceMin` and `priceMax` alone? Where those two are equal, we show them and not `price`.':
    about('supplierXGetProductContentForLanguage', 'editProduct'),
  'Is a new product sent as a changed one is, as the one entry of `addArrays`?': {
    addProduct: { sends: `userId addArrays { ${written} }` },
  },
  'Has a specification its choices as `items`, each with the `specId` by which products name the specification? And is the chosen one called `specItemId` in a product, or `id`?':
    {
      supplierXGetProductContentCategoryspec: { answers: 'id name items { id name specId }' },
      supplierXGetProductContentForLanguage: { answers: 'specs { specId specItemId id }' },
    },
  'Has what is said of a product in one language an `id` of its own? We send the one that came with it, and where none came the one of the list.':
    about('supplierXGetProductContentForLanguage', 'editProduct'),
  'Is the `id` that this is asked for with the one of the category? No product opens for editing where it is another.':
    about('supplierXGetProductContentCategoryspec'),
  'Is the id of a category called `id`?': each(
    { answers: 'id' },
    ...(['getCategoryFirstLevel', 'getCategorySecondLevel'] as const),
  ),

  'Is this how users read what they have told you, with your answers, and add to it? Do pictures come and go as `pictures`, a list of addresses?':
    {
      sentFeedback: {
        sends: 'pageNo pageSize',
        answers: `total content { id ${reply} feedbackComment feedbackContent isAnswered hasNewReply }`,
      },
      sentFeedbackDetail: {
        answers: `id ${reply} feedbackComment feedbackContent isAnswered hasNewReply replies { ${reply} }`,
      },
      addToFeedback: { sends: 'id content pictures' },
    },
}
