import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { CountryFlag } from '@/components/display/CountryFlag'
import { PictureRow } from '@/components/display/PictureRow'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { filterWrongCountryCode } from '@/components/select/countries'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { StatusTag } from '@/kit/record/StatusTag'
import { dateOrText, phoneOf, rankOnVessel } from './cvTexts'
import { type CrewCV, fullName, pictureOf } from './records'

const line = (key: string, value?: string) => labelled(translate(key), value || EMPTY_PLACEHOLDER)

function contactOf({ companyContactEmail, companyContactDialingCode, companyContactPhoneNo }: CrewCV) {
  const phone = phoneOf(companyContactDialingCode, companyContactPhoneNo)
  return [line('lang_Email', companyContactEmail), line('crewcv_geninfo_mobilenumber', phone)]
}

const personOf = ({ dateOfBirth, nationality }: CrewCV) => [
  line('date_of_birth', dateOrText(dateOfBirth)),
  line('nationality', nationality),
]

/** Who it is and what for; of an agency's CV, how to reach the agency. */
export const CvHead = observer(function CvHead({ cv }: { cv: CrewCV }) {
  const { crewUserJobPreference: wish } = cv
  const isAgency = Boolean(cv.isAgency)
  return (
    <Section padded>
      {isAgency && (
        <View style={styles.tag}>
          <StatusTag text={translate('CW_from_manning_agency')} />
        </View>
      )}
      <PictureRow
        picture={pictureOf(cv)}
        placeholder={images.icon.Profile_Placeholder}
        title={
          <View style={styles.name}>
            {cv.flag && <CountryFlag code={filterWrongCountryCode(cv.flag)} size={20} style={styles.flag} />}
            <Text accessibilityRole="header" style={styles.nameText}>
              {fullName(cv)}
            </Text>
          </View>
        }
        lines={[
          rankOnVessel(wish?.firstPrefRank, wish?.firstPrefVesselType),
          ...(isAgency ? contactOf(cv) : personOf(cv)),
          line('CV_ID', isAgency ? cv.postCvId : cv.id),
          isAgency ? cv.companyName : undefined,
        ]}
      />
    </Section>
  )
})

const styles = StyleSheet.create({
  tag: { alignSelf: 'flex-end', marginBottom: AppDimens.space_min },
  name: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { height: 14 },
  nameText: { ...cardTitle, flexShrink: 1 },
})
