/*
 * Holds the sample tasks of the home screen, each tied to a user by e-mail address. Ships are
 * picked by their place in vessels and ports by code, while deadlines are reckoned from the clock
 * when the list is built.
 */
import { sampleId, sampleList } from './lists'
import { portAt } from './ports'
import { accounts } from './users'
import { vessels } from './vessels'

const DAY = 86_400_000
const inDays = (days: number) => Date.now() + days * DAY

/**
 * The number is a place in vessels: 0 is the first row of the fleet table, SILVER PLOVER. A place
 * beyond the list gives an undefined name rather than an error.
 */
function call(vessel: number, port: string) {
  const { name, countryCode } = portAt(port)
  return { vesselName: vessels[vessel]?.name_of_ship, portName: name, countryCode2d: countryCode }
}

export interface Task {
  /** Whom it waits for. */
  email: string
  /** The business. */
  type: 'CH' | 'SS' | 'PA' | 'MS'
  /**
   * The fields differ by type and are not checked here: SS carries an amount, CH two ports and a
   * freight.
   */
  details: Record<string, unknown>
}

/** What waits for the users on the home screen, of the businesses that are not on the market yet. */
export const tasks = sampleList((): Task[] => [
  {
    email: accounts.buyer,
    type: 'SS',
    details: {
      ...call(0, 'SGSIN'),
      id: sampleId('1830000000000000001', 0),
      quotationId: sampleId('1830000000000000001', 1),
      expireTime: inDays(3),
      orderStatus: 'Quoted',
      skus: 14,
      currency: 'USD',
      grandTotalAmount: 8640.5,
    },
  },
  {
    email: accounts.buyer,
    type: 'PA',
    details: { ...call(1, 'CNTAO'), rfqNo: 'PA0000451', status: 'O', eta: inDays(9), quotationCount: 3 },
  },
  {
    email: accounts.both,
    type: 'CH',
    details: {
      vesselName: call(7, 'CNSHA').vesselName,
      quotationId: sampleId('1830000000000000001', 2),
      subType: 'VC',
      cargoName: 'Soybeans',
      orderStatus: 'Pending',
      expireTime: inDays(2),
      loadingPort: call(7, 'BRSSZ'),
      dischargingPort: call(7, 'CNSHA'),
      laycanFrom: inDays(20),
      laycanTo: inDays(25),
      eta: inDays(19),
      ...{ freight: 38.5, freightType: 'PER_MT', demurrage: 21_000 },
    },
  },
])
