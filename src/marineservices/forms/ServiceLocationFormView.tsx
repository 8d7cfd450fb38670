import { observer } from 'mobx-react-lite'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { OrderFiles } from '../orders/page/OrderFiles'
import { CallContact, ServicePortField, VesselField } from '../request/CallFields'
import type { RequestBase } from '../request/RequestBase'
import { RequestRemarks } from '../request/RequestFields'
import { filesIn } from '../request/storedFiles'
import { flightRows, positionRows } from './callRows'
import type { Flight } from './Flight'
import { FlightFields } from './FlightFields'
import { PositionFields } from './PositionFields'
import { CONTACT_ROWS } from './RequestFormBaseView'
import { portRow, RequestToRead } from './RequestToRead'
import type { VesselPosition } from './VesselPosition'

interface ServiceLocationProps {
  request: RequestBase
  flight: Flight
  position: VesselPosition
  /** Where the vessel lies, with pictures. Otherwise it is a flight to her. */
  upload?: boolean
  /** false: to read. */
  editable?: boolean
}

/** A service that comes to a vessel: by air, or to where she lies. */
export const ServiceLocationFormView = observer(function ServiceLocationFormView({
  request,
  flight,
  position,
  upload,
  editable = true,
}: ServiceLocationProps) {
  const { call, files } = request
  if (!editable) {
    const said = { details: { orderInfo: { heliService: flight.record, debunkering: position.record } } }
    const pictures = upload ? filesIn(files) : []
    return (
      <>
        <RequestToRead
          request={request}
          rows={upload ? [portRow(request), ...positionRows(said)] : flightRows(said)}
        />
        {pictures.length > 0 && (
          <Section padded>
            <OrderFiles files={pictures} />
          </Section>
        )}
      </>
    )
  }
  return (
    <>
      <Section>
        <VesselField call={call} />
      </Section>
      <CallContact call={call} rows={CONTACT_ROWS} />
      {upload ? (
        <>
          <Section>
            <ServicePortField call={call} />
          </Section>
          <PositionFields position={position} />
          <Section>
            <DocumentUploadSection
              isBelow
              uploadBtnText={translate('SP_upload_photos')}
              hint={translate('office_only_limit')}
              documentObservable={files}
            />
          </Section>
        </>
      ) : (
        <FlightFields flight={flight} />
      )}
      <RequestRemarks request={request} />
    </>
  )
})
