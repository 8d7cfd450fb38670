import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import type { accounts } from '@services/records/users'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { FileUtils } from '@/common/files/FileUtils'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import CVDetailScreen from './CVDetailScreen'
import { cvPage } from './cvPage'
import { ageOf, dateOrText } from './cvTexts'
import SavedCVsScreen from './SavedCVsScreen'

const preview = jest.spyOn(FileUtils, 'previewFile').mockResolvedValue(undefined)

beforeAll(startSignOn)

async function start(account?: keyof typeof accounts) {
  resetRecords()
  UserStore.resetData()
  if (account) await signInAs(account)
  await renderScreens({
    Home: undefined,
    SavedCVsScreen,
    CVDetailScreen: CVDetailScreen as ComponentType<never>,
    login: undefined,
  })
}

const id = '1876000000000000009'

test('a kept CV is found among the saved ones, and goes from there again', async () => {
  await start('buyer')
  await open('CVDetailScreen', { cv_id: id })
  await press('Save')
  await screen.findByText('CV saved successfully')
  await press('Curriculum vitae')
  expect(preview).toHaveBeenCalledWith(expect.objectContaining({ type: 'application/pdf' }))

  const name = screen.getAllByRole('header').map((header) => header.props.children)[1]
  await open('SavedCVsScreen')
  expect(await screen.findAllByRole('checkbox')).toHaveLength(4)
  await fireEvent.press(screen.getByRole('checkbox', { name }))
  await press('Remove')
  await screen.findByText('CV removed from your saved list')
  await waitFor(() => expect(screen.getAllByRole('checkbox')).toHaveLength(3))
})

test('a CV that a list opens says more than its row', async () => {
  await start('buyer')
  const row = { id: '1876000000000000002', crewUserJobPreference: { firstPrefRank: 'Master' } }
  await act(async () => NavigationService.open(cvPage(row)))
  expect(await screen.findByText(/^\$ [1-9]/)).toBeTruthy()
})

test('a guest sees which papers there are and opens none, and signs in to keep a CV or to write', async () => {
  await start()
  preview.mockClear()
  await open('CVDetailScreen', { cv_id: id })
  await press('Certificates')
  await screen.findByText('Only available for shipowner and manning agency')
  expect(preview).not.toHaveBeenCalled()
  for (const button of ['Save', 'Chat']) {
    await press(button)
    await waitFor(() => expect(route()).toBe('login'))
    await act(async () => NavigationService.goBack())
  }
})

test('what is written in place of a date stays, and gives no age', () => {
  const born = (years: number) => Date.now() - years * 365.25 * 86_400_000
  expect([35.6, 35.4, 0.3].map((years) => ageOf(new Date(born(years)).toISOString()))).toEqual([
    '36',
    '35',
    '1',
  ])
  expect([ageOf(born(35.6)), dateOrText(Date.UTC(1988, 4, 9, 10, 30))]).toEqual(['36', '09 May 1988'])
  expect(['19**-**-**', 'not given', undefined].map((text) => [dateOrText(text), ageOf(text)])).toEqual([
    ['19**-**-**', '--'],
    ['not given', '--'],
    ['--', '--'],
  ])
})
