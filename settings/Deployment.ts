/**
 * What the application has to know of one stage of the operator's servers. `local.ts` is the sample: addresses end as they
 * do there. What a stage lacks, or has left from the sample, stops each build for it.
 */
export interface Deployment {
  /** The name of this file; only the sample has another. The Chinese edition has "ch" at its end. */
  ENV:
    | 'dev'
    | 'deva'
    | 'sit'
    | 'uat'
    | 'staging'
    | 'demo'
    | 'pro'
    | 'devch'
    | 'sitch'
    | 'uatch'
    | 'stagingch'
    | 'proch'
  /** The operator's own servers and pages. They alone get the session. */
  addresses: {
    /** The main API; holds "api/". */
    BASE_URL: string
    /** The business service, which most general operations use. */
    HRBMockURL: string
    /** Notifications. */
    IMMockURL: string
    /** The chat server, whose socket lies there too. */
    IM_HTTP_URL: string
    /** The shop. */
    MALL_URL: string
    CHARTERING_URL: string
    /** Weather at sea. */
    MAP_URL: string
    /** Positions and voyages of vessels. */
    VESSEL_URL: string
    /** Port calls, and the reports on how the application is used. */
    PortCalls_URL: string
    /** The search for ports, berths and vessels. */
    HRB_URL: string
    /** The ports on the map: "geoserver/gis/ows" follows. */
    PORT_LAYER_URL: string
    /** Gives the keys for uploads into the bucket: "/oss/token/crew" follows. */
    OSS_TOKEN_URL: string
    /** Where the files of the bucket are public. Users put theirs there, too: its web pages are not trusted. */
    FILE_BUCKET_URL: string
    /** Shows a document as a page. The encoded address of the file follows. */
    ATTACHMENT_PREVIEW_URL: string
    /** The folder of the pages on which people prove that they are no machine: "nc.html" or "ic.html" follows. */
    VERIFICATION_URL: string
    /** The main web site. */
    SOURCE_URL: string
    /** The site that has the pictures of Cash to Master in other languages than Chinese: often the same. */
    CTM_PICTURES_URL: string
    /** The site with the terms of use. */
    TERMS_URL: string
    /** The company's own site: "business", "talent", "culture", "press" and "contact" follow. */
    CORPORATE_URL: string
    /** The page that says what a company needs for a credit line. */
    CREDIT_REQUIREMENTS_URL: string
  }
  /** Services of others, which never get the session. */
  outside: {
    /** The style of the map: "https://…", or "mapbox://styles/…" for one of the map service. */
    MAPBOX_URL: string
    /** The map service, for which "mapbox://" stands. It alone gets `MAP_ACCESS_TOKEN`. */
    MAPBOX_HOST: string
    /** Answers the phone's own network address. */
    IP_LOOKUP_URL: string
    /** Answers the city of a network address. */
    CITY_LOOKUP_URL: string
    /** The page on which an order of the payment provider is paid. Its id follows. */
    PAYPAL_URL: string
    /** The news site, which takes the forms of service providers. */
    NEWS_SITE_URL: string
  }
  /** Other hosts, with their port, of product pictures. In a chat, only these and the operator's own load unasked. */
  pictureHosts: readonly string[]
  /**
   * Operations that have another path here, by their names, as "store/info" or "store?id={storeId}". Places that the built-in path
   * has at its end need not be named, unless there is a "?". `null`: these servers lack the operation.
   */
  paths: Record<string, string | null>
  /** To keep them out of the repository, write `process.env.EXPO_PUBLIC_…`, and set that where the application is built. */
  keys: {
    /** Names the application to the chat server. `null`: it knows no such key. */
    IM_AppKey: string | null
    /** For the map service. */
    MAP_ACCESS_TOKEN: string
    /** The `Authorization` header that protected pictures ask for. `null`: there are none. */
    IMAGE_AUTHORIZATION: string | null
  }
  /** The object storage. */
  AliOSS: {
    bucketName: string
    /** Where files are uploaded: the folder and the name follow. */
    endpoint: string
    UPLOAD_FOLDER_HRB: string
    /** For what is sent in chats. */
    UPLOAD_FOLDER_IM: string
    /** The operator's own files in the bucket. */
    files: {
      /** Stands for a video that has no picture. */
      videoPicture: string
      /** What the alliance of ship owners is. */
      allianceInEnglish: string
      allianceInChinese: string
      /** Emblems of some members, and of more. */
      allianceMembers: readonly [string, string]
    }
  }
  /** Whom users reach, also from within texts: "{careEmail}" stands there for the first. */
  contacts: {
    /** Customer care. */
    careEmail: string
    carePhone: string
    /** Its number in messengers. */
    careMessenger: string
    /** Those who decide on credit lines. Their number is also the name of their chat accounts elsewhere. */
    creditEmail: string
    creditPhone: string
    charteringPhone: string
    charteringMessenger: string
    /** Those who check the papers of seafarers. */
    crewingEmail: string
    supplyEmail: string
    /** The page about papers from Panama. */
    panamaPage: string
  }
  /** The bank account to which companies send money. `null`: none, and nobody can choose a bank transfer. */
  payee: Payee | null
  /** The endorsement of seafarers' papers by Panama. */
  endorsement: {
    /** The server's ids of what can be applied for. */
    typeIds: Record<EndorsementKind, string>
    /** The server's ids of the ranks, and what each kind costs them in Singapore dollars: 0 where that is not known. */
    ranks: Record<CrewRank, { id: string; fees: Record<EndorsementKind, number> }>
    /** For each application, besides the fees. */
    processingFee: number
  }
  /** Whose pages a link shows that names no company. */
  fallbackCompanyId: string
  /**
   * What requests call the application (`client`). "HRB-ANDROID-CHINA" is offered its new versions as a package: the Chinese
   * edition has it.
   */
  channels: Record<'ios' | 'android' | 'web', string>
  /** The application in the stores of both systems. */
  store: {
    name: string
    /** Of iOS. */
    bundleIdentifier: string
    /** Of Android. */
    package: string
    /** For notifications on Android. `null`: there are none. */
    googleServicesFile: string | null
    /** Links that begin so open the application. */
    appDomainPrefix: string
  }
  /** New scripts between two versions in the stores. `null`: none. */
  updates: {
    server: string
    /** iOS never asks. */
    asksOnAndroid: boolean
    /** The operator's own certificate, by which phones know his scripts: "./assets/updates.pem". */
    certificate: string
  } | null
}

export interface Payee {
  companyName: string
  companyAddress: string
  country: string
  bankName: string
  bankAddress: string
  bankCode: string
  branchCode: string
  swift: string
  accountNumber: string
  currency: string
  /** A PDF in the bucket that says the same. */
  document: string
}

export type EndorsementKind =
  | 'officer'
  | 'radio'
  | 'rating'
  | 'security'
  /** A course for Indians and Filipinos. */
  | 'pde'
  | 'tanker'
  | 'duties'
  | 'cook'

export type CrewRank =
  | 'master'
  | 'chiefOfficer'
  | 'secondOfficer'
  | 'thirdOfficer'
  | 'chiefEngineer'
  | 'secondEngineer'
  | 'thirdEngineer'
  | 'fourthEngineer'
  | 'eto'
  | 'ab'
  | 'abDeck'
  | 'bosun'
  | 'motorman'
  | 'abEngine'
  | 'cook'
  | 'wiper'
  | 'pumpman'
  | 'steward'
  | 'etr'
  | 'technician'
  | 'other'
