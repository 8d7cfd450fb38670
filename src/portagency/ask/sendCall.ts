/*
 * Turns what the request form's store holds into one payload and sends it, either as a new request
 * or as a change to a call that was loaded before. The loaded call also supplies the ids that tie
 * the change to it.
 */
import { getUniqueID } from '@/core/settings/deviceId'
import { contactIn } from '../contactIn'
import { PortAgencyApi } from '../PortAgencyApi'
import { inHours } from '../portStay'
import { codesOf } from '../purposeCodes'
import type { PortCall, PortCallForm } from '../records'
import type { PDARequestStore } from './PDARequestStore'

/** Of each purpose only what the vessel calls for. */
function jobsOf({ purposes, cargo, bunkering, husbandry }: PDARequestStore): Partial<PortCall> {
  // With only 'HUSBANDRY' among the purposes, the cargo and bunkering jobs are undefined, whatever
  // the store still holds for them.
  return {
    cargoOperationsJobInfo: purposes.includes('CARGO_OPERATIONS') ? cargo.job : undefined,
    bunkeringOperationsJobInfo: purposes.includes('BUNKERING_OPERATIONS') ? bunkering.getForm() : undefined,
    husbandryJobInfo: purposes.includes('HUSBANDRY') ? husbandry.job : undefined,
  }
}

export function getForm(store: PDARequestStore): PortCallForm {
  const { port, vessel, eta, portStay, contact } = store
  const { rfqId, visitorRfqId, details } = store.call.data ?? {}
  // Nothing is validated here: without a port or vessel their ids and names go out as '', and
  // without an eta it is 0. The order of the spreads matters, as later keys win.
  return {
    // Whoever was asked before stays so: none at all would mean every agency at the port.
    ...(rfqId ? { rfqId, visitorRfqId } : { companyIds: [...store.companyIds] }),
    deviceId: getUniqueID(),
    platform: 'MOBILE',
    channel: 'HRB',
    purposes: codesOf(store.purposes),
    optPort: port?.portId ?? '',
    optPortName: port?.name ?? '',
    vesselId: vessel?.vesselId ?? '',
    vesselName: vessel?.vesselName ?? '',
    imo: vessel?.imo,
    mmsi: vessel?.mmsi,
    eta: eta?.getTime() ?? 0,
    portStayHours: portStay ? inHours(portStay, details?.portStayHours) : undefined,
    remarks: store.remarks,
    ...contactIn(contact),
    contactCompanyName: contact.companyName,
    ...jobsOf(store),
  }
}

export const sendCall = (store: PDARequestStore) =>
  store.call.data ? PortAgencyApi.rfqModify(getForm(store)) : PortAgencyApi.sendPDARequest(getForm(store))
