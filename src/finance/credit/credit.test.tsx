import { hurryDesk } from '@services/market/waiting'
import { resetRecords } from '@services/records/lists'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { getDocumentAsync } from 'expo-document-picker'
import { File, Paths } from 'expo-file-system'
import type { ComponentType } from 'react'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { FinanceApi } from '../FinanceApi'
import { LedraStore } from '../line/LedraStore'
import BunkerUploadDocuments from './BunkerUploadDocuments'

jest.mock('expo-document-picker')

beforeAll(() => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
})

beforeEach(resetRecords)

async function start(user: 'buyer' | 'both', form: string) {
  await signInAs(user)
  await renderScreens({
    Home: undefined,
    BunkerUploadDocuments: BunkerUploadDocuments as ComponentType<never>,
  })
  await open(form)
}

const apply = async () => {
  await fireEvent.press(screen.getByRole('checkbox'))
  await press('Apply')
}

test('a company applies with three papers, and not with fewer', async () => {
  await start('both', 'BunkerUploadDocuments')
  await apply()
  await screen.findByText('Please upload a document first')
  for (const [index, button] of (await screen.findAllByRole('button', { name: 'Attachment' })).entries()) {
    const file = new File(Paths.cache, `paper${index}.pdf`)
    file.write('%PDF')
    const asset = { uri: file.uri, name: file.name, mimeType: 'application/pdf', size: 4, lastModified: 0 }
    jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: false, assets: [asset] })
    await fireEvent.press(button)
    await press('Files')
    await waitFor(() => expect(screen.getAllByText(/Uploaded/)).toHaveLength(index + 1))
  }
  await press('Apply')
  await waitFor(() => expect(route()).toBe('Home'))
  await LedraStore.refresh()
  expect(LedraStore.isInReview).toBe(true)
  hurryDesk()
  expect((await FinanceApi.getMyCredit()).data?.status).toBe('Active')
})
