import { services } from '@services/app'
import { enquiries } from '@services/insurance/enquiries'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { File, Paths } from 'expo-file-system'
import { AppState } from 'react-native'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { alerts } from '@/core/feedback/alerts'
import { NavigationService } from '@/core/navigation/NavigationService'
import { noteBackPress } from '@/core/navigation/wayBack'
import { hearServerTime } from '@/core/session/serverTime'
import { keyValueStore } from '@/platform/keyValueStore'
import { media } from '@/platform/media'
import '@/insurance'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import InsuranceHome from '../home/InsuranceHome'
import type { InsuranceType } from '../records'
import { readDrafts, replaceDraft, saveDraft } from './drafts'
import { EnquiryField } from './EnquiryField'
import { type FieldName, isDate, isPort } from './fields'
import { forms } from './forms'
import InsuranceInfo from './InsuranceInfo'
import { InsuranceStore } from './InsuranceStore'
import { sendEnquiry } from './senders'

const DAY = 86_400_000
const contact = { contactName: 'Mara', contactNo: '81230001', contactEmail: 'mara@sea.example' }

beforeAll(startSignOn)
beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
})

const tomorrow = Date.now() + DAY
const paper = { uri: 'a', name: 'a.pdf', type: 'application/pdf', size: 9 }

/** What is chosen there travels in other words. */
const CHOSEN: { [Name in FieldName]?: [chosen: string, sent: string] } = {
  flag: ['PA', '"flag":"Panama"'],
  flagTow: ['LR', '"flag":"Liberia"'],
  claimsIn2Years: ['NO', '"claimsPast2years":0'],
  claimsIn5Years: ['YES', '"claimsPast5years":1'],
}

test.each(Object.keys(forms) as InsuranceType[])(
  'the desk gets all that is asked for %s',
  async (insurance) => {
    const store = new InsuranceStore(insurance)
    const parts = [...store.form.basic, ...store.form.insured]
    const expected = parts.flatMap(({ fields = [] }) =>
      fields.map(({ name }) => {
        if (isDate(name)) {
          store.set(name, tomorrow)
          return `:${tomorrow}`
        }
        if (isPort(name)) {
          store.set(name, { id: '1', name: `${name}?`, nameZh: '' })
          return `"${name}?"`
        }
        const [chosen, sent] = CHOSEN[name] ?? [`${name}?`, `"${name}?"`]
        store.set(name, chosen)
        return sent
      }),
    )
    for (const [name, { documents }] of store.papers) {
      documents.push({ ...paper, remoteUri: `${name}.pdf` })
      expected.push(`"fileUrl":"${name}.pdf"`)
    }
    store.contact.fill(contact)
    await sendEnquiry(store)
    const sent = JSON.stringify(enquiries.at(-1)?.form)
    expect(expected.filter((part) => !sent.includes(part))).toEqual([])
  },
)

test('the two vessels of a towage keep apart, and what none of the choices says goes out in the words of the user', async () => {
  const store = new InsuranceStore('towageInsurance')
  Object.assign(store.values, {
    nameOfAssured: 'Mara',
    natureOfBusiness: 'Towing',
    businessAddress: 'Quay 1',
    insuranceInception: tomorrow,
    periodOfInsurance: '12 months',
    vesselOwner: 'Mara',
    technicalManager: 'Mara',
    commercialManager: 'Mara',
    imoNO: '9000001',
    imoNOTow: '9000002',
    vesselName: 'Long Deck',
    vesselType: 'Others',
    otherVesselType: 'Barge',
    vesselNameTow: 'Strong Arm',
  })
  store.contact.fill(contact)
  await sendEnquiry(store)
  expect(enquiries.at(-1)?.form).toMatchObject({
    vesselInfo: { vesselName: 'Strong Arm' },
    // What nobody has typed is an empty text.
    beVesselInfo: { vesselName: 'Long Deck', vesselType: 'Barge', yearBuilt: null, dwt: '' },
  })
})

const screens = {
  Home: undefined,
  login: undefined,
  InsuranceHome,
  InsuranceInfo,
  SendingEnquirySuccessScreen,
}
const goBack = () =>
  act(async () => {
    noteBackPress()
    NavigationService.goBack()
  })
const shown = async (label: string) => (await screen.findByLabelText(label)).props.value

const medical = {
  begun: 1,
  values: {
    nameOfAssured: 'Tidewater',
    natureOfBusiness: 'Towing',
    businessAddress: 'Quay 1',
    noOfEmployees: '12',
    periodOfInsurance: '12 months',
    claimsIn5Years: 'NO',
    insuranceInception: tomorrow,
  },
  contact: { ...contact, companyName: '', contactNoCountry: '65', contactNoCode2d: 'SG' },
  papers: {},
}

async function openMedical(draft = medical) {
  await saveDraft('medical', draft)
  await renderScreens(screens)
  await open('InsuranceHome')
  await press(/^Medical Insurance/)
  await waitFor(async () => expect(await shown('Name of Assured')).toBe('Tidewater'))
}

test('a draft from last month asks for its inception before it goes out', async () => {
  await signInAs('buyer')
  await openMedical({ ...medical, values: { ...medical.values, insuranceInception: Date.now() - 30 * DAY } })
  await press('Next')
  await press('Next')
  await screen.findByText('Insurance Start Date cannot be empty')
  await press(/Insurance Start Date/)
  await press('OK')
  await press('Next')
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(enquiries).toHaveLength(1)
  await press('Back to Insurance')
  expect(route()).toBe('InsuranceHome')
  expect(await readDrafts()).toEqual({})
})

test.each([
  [1, 'Next'],
  [2, 'Send Enquiry'],
])('an inception that has passed since step %d was left is asked for by "%s"', async (steps, button) => {
  await openMedical()
  for (let step = 0; step < steps; step++) await press('Next')
  hearServerTime(new Date(Date.now() + 3 * DAY).toUTCString())
  await press(button)
  await screen.findByText('Insurance Start Date cannot be empty')
  expect(screen.getByText('Next')).toBeTruthy()
  hearServerTime(new Date().toUTCString())
})

test('where the answer was lost, the next press does not make a second enquiry', async () => {
  await signInAs('buyer')
  await openMedical()
  await press('Next')
  await press('Next')
  makeTrouble('insurance/medical', { lost: true, times: 1 })
  await press('Send Enquiry')
  await screen.findByText(/may have arrived already/)
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(enquiries).toHaveLength(1)
})

test('where nobody can know, its user is told that a second one may come of it', async () => {
  memory.isThere = false
  await signInAs('buyer')
  await openMedical()
  await press('Next')
  await press('Next')
  makeTrouble('insurance/medical', { lost: true, times: 1 })
  await press('Send Enquiry')
  await screen.findByText(/may have arrived already/)
  await press('Send Enquiry')
  await waitFor(() => expect(alerts.open).toMatchObject([{ message: expect.stringMatching(/get it twice/) }]))
  const [doubt] = alerts.open
  const again = doubt?.buttons.find(({ text }) => text === 'Send Again')
  await act(async () => doubt && again && alerts.press(doubt, again))
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(enquiries).toHaveLength(2)
})

test('nor does that of a guest who has signed in since', async () => {
  await openMedical()
  await press('Next')
  await press('Next')
  makeTrouble('insurance/medical', { lost: true, times: 1 })
  await press('Send Enquiry')
  await screen.findByText(/may have arrived already/)
  await act(() => signInAs('buyer'))
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(enquiries).toHaveLength(1)
})

/** The desk has its own way of answering. */
async function sendAnswered(reply: object, how?: ResponseInit) {
  await signInAs('buyer')
  await openMedical()
  await press('Next')
  await press('Next')
  const request = services.request.bind(services)
  const desk = jest.spyOn(services, 'request').mockImplementation(async (address, ...rest) => {
    const answer = await request(address, ...rest)
    if (!String(address).includes('insurance/medical')) return answer
    desk.mockRestore()
    return Response.json(reply, how)
  })
  await press('Send Enquiry')
}

test.each([{ errorCode: 0 }, { errorCode: '0' }, {}])(
  'an enquiry has arrived that is answered by %j',
  async (reply) => {
    await sendAnswered(reply)
    await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
    expect(enquiries).toHaveLength(1)
  },
)

test.each([
  { errorCode: '1001', errorMessage: 'No cover for towing' },
  { errorCode: 1001, data: { errMsg: 'No cover for towing' } },
])('one that is refused by %j stays as it was written, and can be sent again', async (reply) => {
  await sendAnswered(reply)
  expect(await screen.findByText('No cover for towing')).toBeTruthy()
  expect(await shown('Contact Person')).toBe('Mara')
  await press('Send Enquiry')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
})

test('a half-written enquiry is kept when its user says so, and for nobody else', async () => {
  await renderScreens(screens)
  const write = async (name: string, answer: string) => {
    await open('InsuranceInfo', { insuranceType: 'hullMachinery' })
    await type('Name of Assured', name)
    await goBack()
    await press(answer)
    await waitFor(() => expect(route()).toBe('Home'))
  }
  const kept = async () => (await readDrafts()).hullMachinery?.values.nameOfAssured
  await write('Tidewater', 'Save')
  await write('Somebody Else', "Don't Save")
  expect(await kept()).toBe('Tidewater')

  // What a guest has written goes along with the sign-in.
  await signInAs('buyer')
  expect(await kept()).toBe('Tidewater')
  await UserStore.logout()
  expect(await kept()).toBeUndefined()
  await signInAs('supplier')
  expect(await kept()).toBeUndefined()
  await UserStore.logout()
  await signInAs('buyer')
  expect(await kept()).toBe('Tidewater')
})

test('what a full phone cannot keep is not lost', async () => {
  const set = jest.spyOn(keyValueStore, 'set')
  await saveDraft('medical', medical)
  await signInAs('buyer')
  set.mockRejectedValueOnce(new Error('full'))
  await readDrafts()
  expect((await readDrafts()).medical).toEqual(medical)

  await openMedical()
  await type('Name of Assured', 'Tidewater Towing')
  await goBack()
  // The list of chats has made way, and that was not enough.
  for (let tries = 0; tries < 2; tries++) set.mockRejectedValueOnce(new Error('full'))
  await press('Save')
  expect(await screen.findByText(/^Saving failed/)).toBeTruthy()
  expect(await shown('Name of Assured')).toBe('Tidewater Towing')
})

test('whoever has a draft, and wrote another one as a guest, says which one stays', async () => {
  await signInAs('buyer')
  await saveDraft('medical', medical)
  await UserStore.logout()
  const nothing = { ...medical.contact, contactName: '', contactNo: '', contactEmail: '' }
  const values = { ...medical.values, nameOfAssured: 'Somebody' }
  const guests = { ...medical, begun: 2, values, contact: nothing }
  await saveDraft('medical', guests)
  await signInAs('buyer')
  await renderScreens(screens)
  await open('InsuranceInfo', { insuranceType: 'medical' })
  await press('Tidewater')
  await waitFor(async () => expect(await shown('Name of Assured')).toBe('Tidewater'))
  expect((await readDrafts()).medical).toEqual(medical)

  // How to reach a user is known, also where a guest has not come to that.
  await saveDraft('medical', guests)
  const enquiry = new InsuranceStore('medical')
  await enquiry.restore()
  expect(enquiry.values.nameOfAssured).toBe('Somebody')
  expect(enquiry.isComplete && enquiry.contact.contactEmail).toBe(UserStore.userInformation.userEmail)
})

test.each([401, 403])('one that is answered with %i stays, and so does its user', async (status) => {
  await sendAnswered({}, { status, statusText: 'Not for you' })
  expect(await screen.findByText('Not for you')).toBeTruthy()
  expect([route(), UserStore.isLogin, await shown('Contact Person')]).toEqual(['InsuranceInfo', true, 'Mara'])
})

test('an enquiry whose session is over is kept for its user, and not for the next guest', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  await signInAs('buyer')
  await openMedical()
  await type('Name of Assured', 'Tidewater Towing')
  makeTrouble('/account/user', { status: 401, times: 1 })
  await act(async () => void (await REVIZERodirad.userInformation()))
  await waitFor(() => expect(UserStore.isLogin).toBe(false))
  await act(async () => {
    for (const [, tell] of listen.mock.calls) tell('background')
  })
  expect(await readDrafts()).toEqual({})
  await press('OK')
  await act(async () => NavigationService.popToTop())
  await act(() => signInAs('buyer'))
  await open('InsuranceInfo', { insuranceType: 'medical' })
  await waitFor(async () => expect(await shown('Name of Assured')).toBe('Tidewater Towing'))
})

test('whoever signs in over a form has the draft of before as well', async () => {
  await signInAs('buyer')
  await saveDraft('medical', medical)
  await UserStore.logout()
  const guests = new InsuranceStore('medical')
  await guests.putAside()
  await signInAs('buyer')
  await guests.putAside()
  expect((await readDrafts()).medical?.before).toEqual(medical)
  await guests.leaveUnsaved()
  expect((await readDrafts()).medical).toEqual(medical)

  // A form that has waited for its owner is sent: nobody finds it again below the other one.
  await guests.putAside()
  await replaceDraft('medical', medical.begun)
  expect((await readDrafts()).medical?.before).toBeUndefined()
})

test('a sum in won keeps all its digits', async () => {
  const store = new InsuranceStore('marineCargo')
  await render(<EnquiryField store={store} name="sumInsured" />)
  for (const typed of ['650000000', '6500000000']) await type('Sum Insured', typed)
  expect(store.values.sumInsured).toBe('6500000000')
})

test('a file alone, added to a draft, is not lost on the way back', async () => {
  // One that cannot be read brings an alert, which may cover the question.
  const file = new File(Paths.cache, paper.name)
  file.write('paper')
  jest.spyOn(media, 'chooseDocuments').mockResolvedValue([{ ...paper, uri: file.uri }])
  await openMedical()
  await press('Next')
  const [add] = await screen.findAllByRole('button', { name: 'Upload Files' })
  if (add) fireEvent.press(add)
  await press('Files')
  await screen.findByText('a.pdf')
  await goBack()
  await goBack()
  await press('Save')
  await waitFor(() => expect(route()).toBe('InsuranceHome'))
  expect((await readDrafts()).medical?.papers.entryApproval).toHaveLength(1)
})
