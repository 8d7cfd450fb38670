/*
 * Serves the CVs of seafarers: a recommended page, one CV in full, and the CVs that a user saves
 * and unsaves. Both shapes start in `rowOf`, and `cvOf` builds the full CV on top of that row, in
 * the reader's language. `forReader` decides for each pair of reader and seafarer whether personal
 * data are shown or starred out. Ids are not stored with the seafarers: `idOf` derives them from
 * the place in the list, and `numberOf` leads back. The state that changes here is `saved`, which
 * the handlers for saved CVs share with `cvOf`.
 */
import { type Context, Hono } from 'hono'
import type { CrewCV, CvRow, SavedCv } from '@/crewing/cvs/records'
import { paths } from '@/crewing/endpoints'
import { fileAddress } from '../files'
import { badgeOf } from '../pictures'
import { companies } from '../records/companies'
import { countryOf } from '../records/countries'
import { sampleId, sampleList } from '../records/lists'
import { accounts, companyOf, findUser, type User } from '../records/users'
import { done, nameIn, refused, route } from '../reply'
import { signedIn, userOf } from '../session'
import { dayFromToday, rankIn, vesselTypeIn } from './inLanguage'
import { ranks } from './ranks'
import { type Seafarer, seafarers } from './seafarers'

/**
 * The first manning agency in the list speaks for all CVs with `isAgency`. Should there be none,
 * the `agency?.` reads leave its name, logo and contacts undefined instead of failing.
 */
const agency = companies.find(({ bizType }) => bizType === 'manning_agency')

/**
 * The id hangs on the position in `seafarers`, so a seafarer put in the middle of that list shifts
 * the ids of those behind.
 */
const idOf = (index: number) => sampleId('1876000000000000001', index)
/**
 * An unknown id gives -1. Callers use that: `seafarers[-1]` is undefined, and saving tests for a
 * number below zero.
 */
const numberOf = (id: string) => seafarers.findIndex((_, index) => idOf(index) === id)

/** Who answers for a CV: its agency, or the seafarer. */
const ownerOf = ({ isAgency }: Seafarer) => findUser(isAgency ? accounts.manning : accounts.newcomer)

/** Births, papers, addresses and numbers are for those who hire, and for whoever has posted the CV. */
function readsPersonalData(user: User | undefined, seafarer: Seafarer) {
  const bizType = user && companyOf(user)?.bizType
  // The owner is recognised by identity, so `signedIn` and `findUser` have to hand out the same
  // object for one user. The leading `user &&` keeps a visitor from passing as owner when
  // `ownerOf` finds nobody, as undefined would equal undefined.
  return bizType === 'shipowner' || bizType === 'manning_agency' || (user && user === ownerOf(seafarer))
}

/** As addresses are written: "Škaričić" is "skaricic". */
const plain = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[^a-z]/gi, '')
    .toLowerCase()

/**
 * Stars letters and digits one for one and leaves the punctuation, so "1990-05-17" is shown as
 * "****-**-**".
 */
const hidden = (text: string) => text.replace(/[\p{L}\p{N}]/gu, '*')

/**
 * Gives back `hidden` itself, not a wrapper around it, because `cvOf` compares the result with
 * `hidden` to learn whether the reader may open the files.
 */
const forReader = (c: Context, seafarer: Seafarer) =>
  readsPersonalData(signedIn(c), seafarer) ? (text: string) => text : hidden

/**
 * The short form of a CV, used by lists, search and saved CVs, and as the base of `cvOf`. The
 * agency fields are spread in for agency CVs only; for the others the keys are absent.
 */
function rowOf(c: Context, seafarer: Seafarer): CvRow {
  const { firstName, middleName, lastName, flag, isAgency, bornDay, firstRank, firstType } = seafarer
  // Looks the object up by identity: hand in an element of `seafarers`, as a copy would give -1
  // and so a wrong id. The CV number is counted from the same index: index 5 becomes CV1205.
  const index = seafarers.indexOf(seafarer)
  const country = countryOf(flag)
  return {
    id: idOf(index),
    firstName,
    middleName,
    lastName,
    flag,
    isAgency,
    nationality: country && nameIn(c, country),
    avatarUrl: badgeOf(`${firstName} ${lastName}`),
    dateOfBirth: forReader(c, seafarer)(dayFromToday(bornDay)),
    crewUserJobPreference: {
      firstPrefRank: rankIn(c, firstRank),
      firstPrefVesselType: vesselTypeIn(c, firstType),
    },
    ...(isAgency && {
      postCvId: `CV${1200 + index}`,
      companyName: agency?.name,
      companyLogoUrl: agency?.logoUrl,
    }),
  }
}

/** Everybody who looks for a berth, as home lists and the search show them. */
export const cvRows = (c: Context) => seafarers.map((seafarer) => rowOf(c, seafarer))

/** The same for the search, which looks in both languages at once. */
export const cvTitles = () =>
  seafarers.map(({ firstName, lastName, firstRank }, index) => ({
    id: idOf(index),
    name: `${firstName} ${lastName}`,
    rank: ranks.find(({ key }) => key === firstRank)?.name,
  }))

const saved = sampleList(() =>
  // Each sample account has kept two that others have posted.
  Object.values(accounts).flatMap((email) => {
    const userId = findUser(email)?.id ?? ''
    // The first two seafarers with another owner. The manning account thus starts with two who
    // have posted for themselves, the newcomer with two of the agency, and an account that owns no
    // CV with the first two of the list.
    return seafarers
      .filter((seafarer) => ownerOf(seafarer)?.id !== userId)
      .slice(0, 2)
      .map((seafarer) => ({ userId, cvId: idOf(seafarers.indexOf(seafarer)) }))
  }),
)

/**
 * For a visitor `user?.id` is undefined, which equals no stored `userId`, so nothing counts as
 * saved.
 */
const isSaved = (user: User | undefined, id: string) =>
  saved.some(({ userId, cvId }) => userId === user?.id && cvId === id)

function cvOf(c: Context, seafarer: Seafarer): CrewCV {
  const show = forReader(c, seafarer)
  // One decision serves the whole CV: the same test that stars out the texts also withholds the
  // download button and the document addresses.
  const mayOpen = show !== hidden
  const row = rowOf(c, seafarer)
  const { id, flag = '', firstName = '', lastName = '' } = row
  const { secondRank, secondType, availableDay, expectedSalary, gender, maritalStatus } = seafarer
  const country = countryOf(flag)
  const words = (text: string, nameZh: string) => nameIn(c, { name: text, nameZh })
  // The row is spread first so that the fuller `crewUserJobPreference` below replaces its short
  // one. The mobile number is worked out from the place in the list: index 2 gives 55501000 + 2 *
  // 37 = 55501074. A contract without `endDay` and a certificate without `expiryDay` keep their
  // date undefined, since `dayFromToday` would throw on a missing number.
  return {
    ...row,
    userId: ownerOf(seafarer)?.id ?? '',
    saved: isSaved(signedIn(c), id) ? 1 : 0,
    showDownloadBtn: mayOpen ? 1 : 0,
    gender: words(gender, gender === 'Female' ? '女' : '男'),
    occupation: row.crewUserJobPreference?.firstPrefRank,
    countryCode: `${flag}_${country?.phonecode}`,
    mobileNumber: show(String(55501000 + numberOf(id) * 37)),
    email: show(`${plain(firstName)}.${plain(lastName)}@seafarers.example`),
    ...(seafarer.isAgency && {
      companyContactEmail: agency?.email,
      companyContactDialingCode: agency?.phoneDialingCode,
      companyContactPhoneNo: agency?.phoneNumber,
    }),
    countryValue: row.nationality,
    maritalStatus: words(maritalStatus, maritalStatus === 'Married' ? '已婚' : '未婚'),
    validUsVisa: seafarer.hasUsVisa ? 1 : 0,
    height: seafarer.height,
    weight: seafarer.weight,
    nearestAirport: seafarer.airport,
    residentialAddress: show(seafarer.home),
    crewUserJobPreference: {
      firstPrefRank: rankIn(c, seafarer.firstRank),
      firstPrefVesselType: vesselTypeIn(c, seafarer.firstType),
      secondPrefRank: rankIn(c, secondRank),
      secondPrefVesselType: vesselTypeIn(c, secondType),
      dateOfAvailability: dayFromToday(availableDay),
      expectedSalary,
    },
    cvDocuments: [words('Curriculum vitae', '个人简历'), words('Certificates', '证书')].map(
      (documentName, index) => ({
        documentName,
        documentType: 'application/pdf',
        documentUrl: mayOpen ? fileAddress(`crewing/${id}/${index + 1}.pdf`) : undefined,
      }),
    ),
    crewCvExperience: seafarer.contracts.map(({ rank, startDay, endDay, ...ship }, index) => ({
      id: `${id}-${index}`,
      rank: rankIn(c, rank),
      startDate: dayFromToday(startDay),
      endDate: endDay === undefined ? undefined : dayFromToday(endDay),
      subExperience: [{ ...ship, rank: rankIn(c, rank) }],
    })),
    crewCvCertificates: seafarer.certificates.map(({ number, issuedDay, expiryDay, ...kind }, index) => ({
      id: `${id}-${index}`,
      documentType: kind.kind === 'PASSPORT' ? words('Identity', '身份证件') : words('Certificate', '证书'),
      documentName: nameIn(c, kind),
      documentNumber: show(number),
      issuingCountryName: row.nationality ?? '',
      issueDate: dayFromToday(issuedDay),
      expiryDate: expiryDay === undefined ? undefined : dayFromToday(expiryDay),
    })),
    crewCvEducation: [
      {
        id,
        institutionName: nameIn(c, seafarer.school),
        qualification: nameIn(c, seafarer.qualification),
        major: nameIn(c, seafarer.major),
        graduationYear: dayFromToday(seafarer.graduatedDay).slice(0, 4),
      },
    ],
  }
}

/**
 * Nationality and rank are already in the reader's language, so the same keyword can find
 * different rows in English and in Chinese. An empty keyword is contained in every text and keeps
 * all rows.
 */
const holds = (row: CvRow, keyword = '') =>
  [row.firstName, row.middleName, row.lastName, row.nationality, row.crewUserJobPreference?.firstPrefRank]
    .join(' ')
    .toLowerCase()
    .includes(keyword.trim().toLowerCase())

export const cvs = new Hono()

cvs.on(...route(paths.getRecommendedCvs), (c) => {
  userOf(c)
  // Query values arrive as text while the defaults are numbers, hence the `Number` calls below.
  // With offset 10 and limit 10 the slice runs from index 10 up to, but without, 20.
  const { offset = 0, limit = 10, rank } = c.req.query()
  // Compares rank keys, not the translated names that the rows show. Without a rank everybody
  // fits.
  const fitting = seafarers.filter(({ firstRank }) => !rank || firstRank === rank)
  const page = fitting.slice(Number(offset), Number(offset) + Number(limit))
  return done(
    c,
    page.map((seafarer) => rowOf(c, seafarer)),
  )
})

cvs.on(...route(paths.getCVDetail), (c) => {
  // A missing parameter becomes an empty text, which matches no id and so ends in the same refusal
  // as an unknown one.
  const seafarer = seafarers[numberOf(c.req.param('cvId') ?? '')]
  // The CV travels in a list of one.
  return seafarer ? done(c, [cvOf(c, seafarer)]) : refused(c, 'There is no such CV')
})

cvs.on(...route(paths.getSavedCvs), async (c) => {
  const user = userOf(c)
  const { q, limit = 10, offset = 0 } = await c.req.json<{ q?: string; limit?: number; offset?: number }>()
  // Only ids are kept in `saved`; the rows are made anew for each request, so they follow the
  // reader's language and rights. An id without a seafarer drops out through the empty list in
  // `flatMap`.
  const rows = saved
    .filter(({ userId }) => userId === user.id)
    .flatMap(({ cvId }) => seafarers[numberOf(cvId)] ?? [])
    .filter((seafarer) => holds(rowOf(c, seafarer), q))
    .map((seafarer): SavedCv => {
      const row = rowOf(c, seafarer)
      // Lifts the first preferences to the top level, where `SavedCv` has them, beside the nested
      // ones that stay in the row.
      const { firstPrefRank: rank, firstPrefVesselType: vesselType } = row.crewUserJobPreference ?? {}
      return { ...row, rank, vesselType, expectedSalary: seafarer.expectedSalary }
    })
  // Cut after the search, so offset and limit count matching rows. They come as JSON numbers here
  // and need no conversion.
  return done(c, rows.slice(offset, offset + limit))
})

/**
 * Ids are compared strictly as text further on, so whatever the body holds is turned into strings
 * first.
 */
const idsIn = async (c: Context) => (await c.req.json<{ ids: string[] }>()).ids.map(String)

cvs.on(...route(paths.savedCVs), async (c) => {
  const user = userOf(c)
  const ids = await idsIn(c)
  // Checked before anything is stored: one unknown id and none of them is saved.
  if (ids.some((id) => numberOf(id) < 0))
    return done(c, { errorCode: 1001, errorMessage: 'There is no such CV' })
  // `isSaved` is asked anew in each round, so an id given twice is stored once. The latest goes to
  // the front: saving A and then B lists B first.
  for (const cvId of ids) if (!isSaved(user, cvId)) saved.unshift({ userId: user.id, cvId })
  return done(c, { errorCode: 0 })
})

cvs.on(...route(paths.unsavedCVs), async (c) => {
  const user = userOf(c)
  const ids = await idsIn(c)
  // Stays: everything of other users, and the user's own rows that are not named. Ids that were
  // not saved are passed over without an error.
  const kept = saved.filter(({ userId, cvId }) => userId !== user.id || !ids.includes(cvId))
  // Refills the same array, because `saved` is a constant that the other handlers and `isSaved`
  // read.
  saved.splice(0, saved.length, ...kept)
  return done(c, { errorCode: 0 })
})
