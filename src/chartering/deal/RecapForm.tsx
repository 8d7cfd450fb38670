import { observer } from 'mobx-react-lite'
import { VesselType } from '@/common/VesselTypes'
import { DocumentUploadSection } from '@/components/media/DocumentUploadSection'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { GmtRow } from '../common/GmtRow'
import type { CharterOffer } from '../records'
import type { Recap } from './Papers'

/** The owner writes down what was agreed, and until when the subjects can be lifted. */
export const RecapForm = observer(function RecapForm({
  recap,
  offer,
}: {
  recap: Recap
  offer: CharterOffer
}) {
  const { templateUrl, vesselType } = offer
  const template = { documentName: translate('CH_recap_template'), documentUrl: templateUrl }
  return (
    <>
      <Section>
        <Spot at="CH_upload_recap_valid_till">
          <GmtRow
            required
            label={translate('CH_upload_recap_valid_till')}
            time={recap.expireTime}
            suggested={offer.subjectDueTime || undefined}
            onTime={recap.setExpireTime}
          />
        </Spot>
      </Section>
      {templateUrl && (
        <Section title={translate('CH_recap_template')} padded>
          <DocumentListView store={{ documents: [template] }} preview />
        </Section>
      )}
      <Section>
        <Spot at="recap">
          <DocumentUploadSection
            documentObservable={recap.recap}
            uploadBtnText={translate('CH_upload_recap')}
          />
        </Spot>
        {vesselType === VesselType.TANKER && (
          <Spot at="q88">
            <DocumentUploadSection
              isBelow
              documentObservable={recap.q88}
              uploadBtnText={translate('CH_upload_recap_upload_Q88')}
            />
          </Spot>
        )}
        <Spot at="others">
          <DocumentUploadSection
            isBelow
            documentObservable={recap.others}
            uploadBtnText={translate('CH_upload_recap_upload_other_documents')}
          />
        </Spot>
      </Section>
    </>
  )
})
