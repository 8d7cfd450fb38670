/*
 * Builds ready-filled samples of the two form views, each under the name of the view and the state
 * it shows. An entry is a function, so the stores behind a sample are made only when it is drawn.
 */
import type { ReactElement } from 'react'
import type { ContactField } from '@/kit/form/ContactBlock'
import { RequestBase } from '../request/RequestBase'
import { Flight } from './Flight'
import { RequestFormBaseView } from './RequestFormBaseView'
import { ServiceLocationFormView } from './ServiceLocationFormView'
import { VesselPosition } from './VesselPosition'

const CONTACT: ContactField[] = ['companyName', 'contactName', 'contactNo', 'contactEmail']

function filled() {
  // The contact email is required but left out of what is filled in below, so the sample stands
  // for a request that still lacks something.
  const request = new RequestBase({ required: ['vessel', 'port', 'eta', 'portStay', ...CONTACT] })
  const { call } = request
  call.setVessel({ vesselId: '1', vesselName: 'LANTERN GRACE', imo: '9530747', mmsi: '563103782' })
  call.setPort({ portName: 'Singapore', display: 'Singapore', countryCode: 'SG' })
  // Months count from 0, so this is 5 January 2027, 18:15 in the time zone of the device.
  call.setEta(new Date(2027, 0, 5, 18, 15))
  call.setPortStay('2')
  call.contact.fillGiven({ companyName: 'Lantern Lines', contactName: 'Mara Lind', contactNo: '81234567' })
  request.setRemarks('A surveyor for holds 2 and 4')
  return request
}

/**
 * A fresh set on each call, so that typing in one sample does not change another.
 */
const place = () => ({ request: filled(), flight: new Flight(), position: new VesselPosition() })

export const samples: Record<string, () => ReactElement> = {
  RequestFormBaseView: () => <RequestFormBaseView request={filled()} />,
  'RequestFormBaseView, to read': () => <RequestFormBaseView request={filled()} editable={false} />,
  'ServiceLocationFormView, a flight': () => <ServiceLocationFormView {...place()} />,
  'ServiceLocationFormView, a position': () => <ServiceLocationFormView {...place()} upload />,
  'ServiceLocationFormView, to read': () => <ServiceLocationFormView {...place()} editable={false} />,
}
