/*
 * Shows the class of a vessel, her surveys and her certificates in up to three sections, and
 * leaves out those without data. The same three conditions are offered as a test, so that a caller
 * can find out beforehand whether anything would be drawn. Dates go through a shared formatter,
 * with a format of their own in the table of surveys, where three columns share the width.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { DISPLAY_DATE_V3, formatDay } from '@/common/dates'
import { InfoRow } from '@/components/display/InfoRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { AmountTable } from '@/kit/prices/AmountTable'
import { FoldLink } from '@/kit/record/FoldLink'
import { InfoRows } from '@/kit/record/InfoRows'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { useFold } from '@/kit/record/useFold'
import type { Certificate, VesselDetail } from './records'

/** From here on, a class notation has lines of its own. */
const LONG_NOTATION = 40

/** Stays on one line of a table. */
const shortDay = (day?: number) => formatDay(day, DISPLAY_DATE_V3)

/**
 * A component of its own because it holds the state of the fold: hooks may not be called
 * conditionally, and this section is mounted only if there are certificates. The dividing line is
 * drawn above the second and later ones, so the first has none under the title.
 */
const Certificates = observer(function Certificates({ certificates }: { certificates: Certificate[] }) {
  const { shown, ...fold } = useFold(certificates, 3)
  return (
    <Section padded title={translate('SP_certificates')}>
      {shown.map(({ certificate, issueDate, expiryDate, issuedBy, inspected }, index) => (
        <View key={certificate} style={[styles.certificate, index > 0 && styles.next]}>
          <Text style={styles.name}>{certificate}</Text>
          <DetailRows
            rows={[
              { title: translate('SP_issue_date'), content: formatDay(issueDate) },
              { title: translate('SP_expire_date'), content: formatDay(expiryDate) },
              { title: translate('SP_issue_by'), content: issuedBy },
              { title: translate('SP_inspected_date'), content: formatDay(inspected) },
            ]}
          />
        </View>
      ))}
      <FoldLink {...fold} />
    </Section>
  )
})

/**
 * Has to agree with the conditions of the sections in ClassPapers; a section added there needs its
 * test here. Empty lists count as nothing: no class, no surveys and a certificates list of length
 * 0 give false. Without Boolean the result could be that 0, which React would draw as text if it
 * were used with && in JSX.
 */
export const hasPapers = ({ vesselClass, surveys, certificates }: VesselDetail) =>
  Boolean(vesselClass || surveys?.length || certificates?.length)

/** Who has classed her, what was surveyed, and what is certified. */
export const ClassPapers = observer(function ClassPapers({ vessel }: { vessel: VesselDetail }) {
  // The defaults stand in for undefined only; a null from the server would pass through them and
  // fail at length.
  const { vesselClass, surveys = [], certificates = [] } = vessel
  const notation = vesselClass?.class_notation ?? ''
  // Decides which of two places shows the notation, never both: with 39 characters it is a row
  // among the others, with 40 it leaves the rows and stands below them, under its own label and
  // across the full width.
  const isLong = notation.length >= LONG_NOTATION
  return (
    <>
      {vesselClass && (
        <Section padded title={translate('SP_Class')}>
          <InfoRows
            hiddenColon
            rows={[
              { leftText: translate('SP_Class'), rightText: vesselClass.class },
              {
                leftText: translate('SP_special_survey_date'),
                rightText: formatDay(vesselClass.survey_date),
              },
              !isLong && { leftText: translate('SP_class_notation'), rightText: notation },
            ]}
          />
          {isLong && (
            <InfoRow
              layout="above"
              textLeft={translate('SP_class_notation')}
              textRight={notation}
              containerStyle={styles.notation}
            />
          )}
        </Section>
      )}
      {surveys.length > 0 && (
        <Section padded title={translate('SP_surveys')}>
          <AmountTable
            lines={surveys}
            columns={[
              { title: translate('SP_survey'), text: ({ surveyName }) => surveyName },
              { title: translate('SP_survey_passed'), text: ({ assignedDate }) => shortDay(assignedDate) },
              { title: translate('SP_survey_due'), text: ({ dueDate }) => shortDay(dueDate) },
            ]}
          />
        </Section>
      )}
      {certificates.length > 0 && <Certificates certificates={certificates} />}
    </>
  )
})

const styles = StyleSheet.create({
  notation: { paddingTop: AppDimens.space_4 },
  certificate: { gap: AppDimens.space_min, paddingVertical: AppDimens.space_small },
  next: { borderTopWidth: AppDimens.line, borderTopColor: AppColors.line },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
