import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { format } from '@/common/dates'
import { Divider } from '@/components/display/Divider'
import { RotatingImage } from '@/components/display/RotatingImage'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { ExpandableSection } from '@/kit/record/ExpandableSection'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { dateOrText, monthly, phoneOf } from './cvTexts'
import type { CrewCV, SeaService } from './records'

type Field = readonly [label: string, content?: string | number, oneColumn?: boolean]

/** Two in a line. */
const Fields = observer(function Fields({ fields }: { fields: readonly Field[] }) {
  return (
    <DetailRows
      rows={fields.map(([label, content, oneColumn]) => ({ title: translate(label), content, oneColumn }))}
    />
  )
})

const dayOf = (date?: string) => date && format(date)

const withUnit = (unit: string, value?: number) => value && `${value} ${unit}`

/** Guests are shown what the server lets them see of it. */
const mobileOf = ({ countryCode, mobileNumber }: CrewCV) =>
  currentUser.isLogin ? phoneOf(countryCode?.split('_')[1], mobileNumber) : mobileNumber

/** What a seafarer has written. */
export const SeafarerCv = observer(function SeafarerCv({ cv }: { cv: CrewCV }) {
  const { crewUserJobPreference: wish, crewCvExperience = [] } = cv
  const { crewCvCertificates = [], crewCvEducation = [] } = cv
  return (
    <>
      <CollapsibleSection title={translate('crewcv_geninfo_generalinformat')}>
        <Fields
          fields={[
            ['date_of_birth_no', dateOrText(cv.dateOfBirth)],
            ['CW_cv_gender', cv.gender],
            ['crewcv_geninfo_mobilenumber', mobileOf(cv)],
            ['lang_Email', cv.email],
            ['lang_1st_Preferred_Rank', wish?.firstPrefRank],
            ['lang_1st_Preferred_Vessel_Type', wish?.firstPrefVesselType],
            ['lang_2nd_Preferred_Rank', wish?.secondPrefRank],
            ['lang_2nd_Preferred_Vessel_Type', wish?.secondPrefVesselType],
            ['CW_Date_of_Availability', dayOf(wish?.dateOfAvailability)],
            ['CW_Expected_Salary', wish && monthly(wish.expectedSalary)],
          ]}
        />
      </CollapsibleSection>
      <CollapsibleSection title={translate('lang_Sea_Experience')}>
        {crewCvExperience.map((service) => (
          <Service key={service.id} service={service} />
        ))}
      </CollapsibleSection>
      <CollapsibleSection title={translate('lang_Certification_and_Documents')}>
        {crewCvCertificates.map((paper, index) => (
          <View key={paper.id}>
            {index > 0 && <Divider marginTop={AppDimens.space_small} marginBottom={AppDimens.space_small} />}
            <Fields
              fields={[
                ['lang_Document_Type', paper.documentType],
                ['lang_Document_Name', paper.documentName],
                ['lang_Document_No', paper.documentNumber],
                ['lang_Issuing_Country', paper.issuingCountryName],
                ['lang_Date_of_Issue', dayOf(paper.issueDate)],
                ['lang_Date_of_Expiry', dateOrText(paper.expiryDate)],
              ]}
            />
          </View>
        ))}
      </CollapsibleSection>
      <CollapsibleSection title={translate('lang_Education')}>
        {crewCvEducation.map((school) => (
          <Fields
            key={school.id}
            fields={[
              ['lang_Maritime_School', school.institutionName],
              ['lang_Qualification', school.qualification],
              ['lang_Major', school.major],
              ['lang_Graduate_Year', school.graduationYear],
            ]}
          />
        ))}
      </CollapsibleSection>
      <CollapsibleSection title={translate('lang_Other_Information')}>
        <Fields
          fields={[
            ['lang_Married_Status', cv.maritalStatus],
            ['lang_US_Visa', translate(cv.validUsVisa === 0 ? 'lang_No' : 'lang_Yes')],
            ['Height', withUnit('cm', cv.height)],
            ['Weight', withUnit('kg', cv.weight)],
            ['lang_Country', cv.countryValue],
            ['lang_Closest_Airport', cv.nearestAirport],
            ['lang_Living_Address', cv.residentialAddress, true],
          ]}
        />
      </CollapsibleSection>
    </>
  )
})

/** One contract, and the ships of it once it is opened. */
const Service = observer(function Service({ service }: { service: SeaService }) {
  const { rank, startDate, endDate, subExperience = [] } = service
  const end = endDate ? format(endDate) : translate('lang_Present')
  return (
    <ExpandableSection
      renderHeader={(isOpen) => (
        <View style={styles.service}>
          <View style={styles.words}>
            <Fields
              fields={[
                ['lang_Position', rank],
                ['lang_From_Till', format(startDate) + translate('lang_to') + end],
              ]}
            />
          </View>
          <RotatingImage source={images.icon.arrow_down} style={styles.arrow} rotate={isOpen} />
        </View>
      )}
      renderContent={() =>
        subExperience.map((ship, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a ship may stand there twice
          <View key={index} style={styles.ship}>
            <Fields
              fields={[
                ['lang_Vessel_Name_Flag', ship.vesselName],
                ['lang_Vessel_Type_DWT', ship.dwt],
                ['lang_Engine_Type', ship.engineType],
                ['lang_Position', ship.rank],
              ]}
            />
          </View>
        ))
      }
    />
  )
})

/** What an agency tells of a seafarer. */
export const AgencyCv = observer(function AgencyCv({ cv }: { cv: CrewCV }) {
  return (
    <Section padded>
      <Fields
        fields={[
          ['lang_first_name', cv.firstName],
          ['CW_from_last_name', cv.lastName],
          ['date_of_birth_no', dateOrText(cv.dateOfBirth)],
          ['CW_cv_gender', cv.gender],
          ['lang_Nationality', cv.nationality],
          ['lang_1st_Preferred_Vessel_Type', cv.crewUserJobPreference?.firstPrefVesselType],
          ['lang_1st_Preferred_Rank', cv.crewUserJobPreference?.firstPrefRank],
        ]}
      />
    </Section>
  )
})

const styles = StyleSheet.create({
  service: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    paddingVertical: AppDimens.space_min,
  },
  words: { flex: 1 },
  arrow: { width: 20, height: 20 },
  ship: { paddingVertical: AppDimens.space_min },
})
