import { observer } from 'mobx-react-lite'
import { FieldRow } from '@/components/inputs/FieldRow'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { FoldLink } from '@/kit/record/FoldLink'
import { AmountRow } from '../common/AmountRow'
import { GmtRow } from '../common/GmtRow'
import type { MakeOffer } from './MakeOffer'
import { COMMISSIONS } from './offerCodes'

const LONGEST_REMARKS = 1000

/** What an offer can do without. */
export const MoreTerms = observer(function MoreTerms({ store }: { store: MakeOffer }) {
  const { draft, set, showMore, isTC } = store
  return (
    <Section title={translate('CH_more_terms')}>
      {showMore && (
        <>
          {isTC && (
            <FieldRow
              layout="above"
              frame="line"
              label={translate('CH_re_delivery_port')}
              placeholder={translate('CH_please_enter')}
              input={{
                value: draft.redeliveryPortRegion,
                maxLength: 100,
                onChangeText: (redeliveryPortRegion) => set({ redeliveryPortRegion }),
              }}
            />
          )}
          <Spot at="expiredTime">
            <GmtRow
              label={translate('CH_expireOn')}
              time={draft.expiredTime}
              onTime={(expiredTime) => set({ expiredTime })}
              onClear={() => set({ expiredTime: undefined })}
            />
          </Spot>
          <Spot at="subjectDueTime">
            <GmtRow
              label={translate('CH_subject_due')}
              time={draft.subjectDueTime}
              onTime={(subjectDueTime) => set({ subjectDueTime })}
              onClear={() => set({ subjectDueTime: undefined })}
            />
          </Spot>
          <AmountRow
            isText
            label={translate('CH_commission')}
            amount={draft.commission}
            onAmount={(commission) => set({ commission })}
            unit={{
              units: COMMISSIONS,
              unit: draft.commissionType,
              onUnit: (commissionType) => set({ commissionType }),
            }}
          />
          <RemarksBox
            title={translate('lang_remarks')}
            placeholder={translate('BU_please_enter_remarks_here')}
            maxLength={LONGEST_REMARKS}
            value={draft.remarks}
            onChangeText={(remarks) => set({ remarks })}
          />
        </>
      )}
      <FoldLink folds isOpen={showMore} toggle={store.toggleMore} />
    </Section>
  )
})
