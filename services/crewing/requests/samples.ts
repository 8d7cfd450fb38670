/*
 * Fills the general request list with crewing examples, by playing the same request through a set
 * of stories for four accounts.
 */
import { playRequest, type Story } from '../../market/request/play'

/**
 * One object serves all the stories. numOfCrew is the sum of the vacancies, 1 + 3, and the example
 * offer's totals rest on the same numbers.
 */
const request = {
  category: 'CW',
  subCategory: 'CWMAN',
  wageScale: 'ITF',
  vesselType: 'Bulk Carrier',
  nationality: 'Philippines',
  productList: [
    { rank: 'Master', vacancy: 1, contractMths: 6 },
    { rank: 'Able Seaman', vacancy: 3, contractMths: 9 },
  ],
  numOfCrew: 4,
  paymentMethod: 'dts',
  paymentMethodLabel: 'Pay directly to supplier',
  remarks: 'English at the level of the Marlins test.',
}

/** One request in each status. */
const STORIES: Story[] = [
  { steps: [] },
  { steps: ['interest'] },
  { steps: ['offer'] },
  { steps: ['offer', 'accept'] },
  { steps: ['offer', 'accept', 'confirm'] },
  { steps: ['offer', 'accept'], winner: 'Harborly' },
  { steps: ['offer', 'expire'] },
]

export function requestSamples() {
  for (const account of ['buyer', 'both', 'cargoOwner', 'supplier'] as const) {
    // The supplier sells supplies, but hires crew.
    const seller = account === 'supplier' ? 'Seven Ropes' : 'Tide'
    // Seven stories for each of four accounts make 28 requests.
    for (const story of STORIES) playRequest(account, seller, story, request)
  }
}
