import '../../tests/measuredLists'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { othersAct } from '../../tests/otherSide'
import { open, type } from '../../tests/steps'
import FDASubmissionScreen from './jobs/FDASubmissionScreen'
import JobList from './jobs/JobList'
import PDASubmissionScreen from './jobs/PDASubmissionScreen'
import './routes'

jest.mock('expo-crypto', () => require('../../tests/phoneCrypto').phoneCrypto)

othersAct({
  line: 'PA003',
  screens: {
    JobList: JobList as never,
    PDASubmissionScreen,
    FDASubmissionScreen,
    SendingEnquirySuccessScreen,
  },
  presses: {
    'an agency estimates': {
      ...{ by: 'supplier', step: 'offer', buttons: ['Send Offer'] },
      open: ({ requestId: rfqId }) => open('PDASubmissionScreen', { rfqId }),
      fill: () => type('Agency fee, SGD', '2500'),
    },
    'an agency revises its estimate': {
      ...{ by: 'supplier', step: 'revise', after: ['offer'], status: 'O', buttons: ['Send Revised PDA'] },
      open: ({ requestId: rfqId }) => open('PDASubmissionScreen', { rfqId }),
      fill: () => type('Agency fee, SGD', '2400'),
    },
    'an agency sends its final account': {
      ...{ by: 'supplier', step: 'deliver', buttons: ['Submit FDA'] },
      open: ({ id: quotationId, requestId: rfqId }) => open('FDASubmissionScreen', { rfqId, quotationId }),
      fill: () => type('Agency fee, SGD', '2600'),
    },
    'an agency revises its final account': {
      ...{ by: 'supplier', step: 'redeliver', buttons: ['Submit Revised FDA'] },
      open: ({ id: quotationId, requestId: rfqId }) => open('FDASubmissionScreen', { rfqId, quotationId }),
      fill: () => type('Agency fee, SGD', '2700'),
    },
  },
})
