import { type Said, valuesOf } from '@/common/said'
import { sumOf } from '@/core/request/sendKey'
import { whichFiles } from '@/kit/files/files'
import { stageOf } from './callStage'
import type { AccountDetails, AccountRecord, PortCall } from './records'

const CONTACT = [
  ...(['contactName', 'contactEmail', 'contactNo', 'contactNoCountry', 'contactNoCode2d'] as const),
]
const BUNKERING = ['bunkerSupplier', 'bunkerSurveyor'] as const

/** What an owner asks for. */
export const callSaid = (call: PortCall): Said => [
  call.purposes,
  valuesOf(call, ['optPort', 'vesselId', 'vesselName', 'eta', 'portStayHours', 'remarks', 'finalRemarks']),
  valuesOf(call, ['contactCompanyName', ...CONTACT]),
  valuesOf(call.cargoOperationsJobInfo?.cargoes, ['cargoType', 'quantity', 'operation']),
  call.husbandryJobInfo?.services.map(({ serviceId, serviceName, fields }) => [
    ...[serviceId, serviceName, valuesOf(fields, ['fieldId', 'fieldInputValue'])],
  ]),
  valuesOf(call.bunkeringOperationsJobInfo, BUNKERING),
  valuesOf(call.bunkeringOperationsJobInfo?.bunkers, ['bunkerType', 'quantity']),
]

/** What an agency asks for it. Where the server names no rate, today's is read: only the amounts count. */
export const accountSaid = (account?: AccountDetails): Said => {
  const { cargoOperationsJobInfo, husbandryJobInfo, bunkeringOperationsJobInfo } = account ?? {}
  const jobs = [cargoOperationsJobInfo, husbandryJobInfo, bunkeringOperationsJobInfo]
  return [
    valuesOf(account, ['selectedCurrency', 'prefund', 'remarks', ...CONTACT]),
    jobs.map((job) =>
      valuesOf(job?.services, [
        ...(['expenseItem', 'pdaLocal', 'pdaUsd', 'actLocal', 'actUsd', 'reason'] as const),
      ]),
    ),
    valuesOf(bunkeringOperationsJobInfo, BUNKERING),
    valuesOf(account, ['ata', 'atd', 'paConfirmDeliveryRemark']),
    whichFiles(account?.documents),
  ]
}

/** An account with how far it is, as its owner reads it: lists of calls say more of that than the calls themselves. */
export const readSaid = (account: AccountRecord): Said => [stageOf(account), accountSaid(account.details)]

/** Tells a revision of an account from the one before: servers need not say when it was changed. */
export const revisionOf = ({ details }: AccountRecord) => sumOf(accountSaid(details))
