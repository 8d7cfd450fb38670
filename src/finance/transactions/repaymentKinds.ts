import { AppColors } from '@/components/look/AppColors'
import { translate } from '@/i18n/translate'
import type { CreditTransaction } from '../LedraApi'

/** How far a repayment has come. Without a code, all of them. */
export const RepaymentStatus = { ALL: undefined, PENDING: 2, COMPLETED: 4, FAILED: 3 } as const

interface StatusLook {
  labelKey: string
  color: string
  background: string
}

const looks: Record<number, StatusLook> = {
  [RepaymentStatus.PENDING]: {
    labelKey: 'CD_repayment_status_pending',
    color: AppColors.baseColor,
    background: AppColors.lightBlue,
  },
  [RepaymentStatus.COMPLETED]: {
    labelKey: 'CD_repayment_status_completed',
    color: AppColors.green,
    background: AppColors.lightGreen,
  },
  [RepaymentStatus.FAILED]: {
    labelKey: 'CD_repayment_status_failed',
    color: AppColors.red,
    background: AppColors.lightRed,
  },
}

export const lookOf = ({ repaymentIntStatus }: CreditTransaction) => looks[Number(repaymentIntStatus)]

export const hasFailed = ({ repaymentIntStatus }: CreditTransaction) =>
  Number(repaymentIntStatus) === RepaymentStatus.FAILED

export const getRepaymentStatusArray = () => [
  { key: translate('lang_All'), value: RepaymentStatus.ALL },
  ...[RepaymentStatus.PENDING, RepaymentStatus.COMPLETED, RepaymentStatus.FAILED].map((value) => ({
    key: translate(looks[value]?.labelKey ?? ''),
    value,
  })),
]

export const RepaymentMethod = {
  BANK_REMITTANCE: 1,
  DEBIT_ACCOUNT_BALANCE: 2,
  BALANCE_AND_REMITTANCE: 3,
} as const

export const RepaymentMethodI18nKey = {
  DEBIT_ACCOUNT_BALANCE: 'CD_debit_account_balanc',
  BANK_REMITTANCE: 'CD_bank_remittance',
} as const

const { DEBIT_ACCOUNT_BALANCE, BANK_REMITTANCE } = RepaymentMethodI18nKey

const methodKeys: Record<number, string[]> = {
  [RepaymentMethod.BANK_REMITTANCE]: [BANK_REMITTANCE],
  [RepaymentMethod.DEBIT_ACCOUNT_BALANCE]: [DEBIT_ACCOUNT_BALANCE],
  [RepaymentMethod.BALANCE_AND_REMITTANCE]: [DEBIT_ACCOUNT_BALANCE, BANK_REMITTANCE],
}

/** Where the money came from. */
export const methodsOf = ({ repaymentMethod }: CreditTransaction) => methodKeys[Number(repaymentMethod)] ?? []
