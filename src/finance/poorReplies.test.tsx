import { resetRecords } from '@services/records/lists'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import * as clipboard from '@/platform/clipboard'
import { renderScreens } from '../../tests/renderScreens'
import { screenTexts } from '../../tests/screenTexts'
import { signInAs, startSignOn } from '../../tests/signOn'
import { open, press } from '../../tests/steps'
import TransactionRFQDetailScreen from './accountpayment/TransactionRFQDetailScreen'
import { FinanceApi } from './FinanceApi'
import FinanceOverviewScreen from './financings/FinanceOverviewScreen'
import FinanceRepaymentScreen from './financings/FinanceRepaymentScreen'
import { LedraApi } from './LedraApi'
import RepaymentListScreen from './repay/RepaymentListScreen'
import TopUpScreen from './topup/TopUpScreen'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

const answer = (data: unknown) => async () => ({ errorCode: 0, data }) as never
const copyText = jest.spyOn(clipboard, 'copyText').mockResolvedValue(undefined as never)

interface Page {
  screen: ComponentType<never>
  replies(): void
  params?: object
  uses(): Promise<unknown>
}

const PAGES: Record<string, Page> = {
  'a financing to repay': {
    screen: FinanceRepaymentScreen as ComponentType<never>,
    replies: () =>
      jest.spyOn(FinanceApi, 'getFinanceRepaymentInfo').mockImplementation(answer([{ financeId: 'F7' }])),
    uses: async () => fireEvent.press(await screen.findByRole('radio', { name: 'F7' })),
  },
  'financings without a status': {
    screen: FinanceOverviewScreen as ComponentType<never>,
    replies: () =>
      jest
        .spyOn(FinanceApi, 'getFinanceApplicationList')
        .mockImplementation(answer({ appDetails: [{ id: '7', amount: 'USD 5.00' }] })),
    uses: () => screen.findByText('USD 5.00'),
  },
  'unpaid bills': {
    screen: RepaymentListScreen as ComponentType<never>,
    replies: () =>
      jest
        .spyOn(LedraApi, 'getCreditRepaymentList')
        .mockImplementation(answer({ list: [{ paymentId: '416', totalAmount: 5, accountNumber: '88' }] })),
    uses: () => screen.findByRole('checkbox', { name: '416' }),
  },
  'an order to pay': {
    screen: TransactionRFQDetailScreen as ComponentType<never>,
    replies: () =>
      jest
        .spyOn(FinanceApi, 'getRFQPaymentInfo')
        .mockImplementation(answer({ details: [{ amount: 384_630 }] })),
    params: { id: '7', type: 0 },
    uses: () => screen.findByText('384,630.00'),
  },
  'the account for top-ups': {
    screen: TopUpScreen as ComponentType<never>,
    replies: () =>
      jest.spyOn(FinanceApi, 'getTopupBankInfo').mockImplementation(answer({ bankName: 'Lantern' })),
    async uses() {
      await press('Copy')
      expect(copyText).toHaveBeenCalledWith(expect.stringMatching(/Lantern[\s\S]*--/))
      expect(copyText).not.toHaveBeenCalledWith(expect.stringContaining('undefined'))
    },
  },
}

test.each(Object.entries(PAGES))('%s: what the server leaves out shows nowhere', async (_, page) => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  resetRecords()
  await signInAs('buyer')
  page.replies()
  await renderScreens({ Home: undefined, Page: page.screen })
  await open('Page', page.params)
  await page.uses()
  expect(screenTexts(screen.toJSON() ?? [])).not.toMatch(/undefined|NaN/)
})
