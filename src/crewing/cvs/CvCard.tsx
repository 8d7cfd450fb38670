import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { CountryFlag } from '@/components/display/CountryFlag'
import { PictureRow } from '@/components/display/PictureRow'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { filterWrongCountryCode } from '@/components/select/countries'
import { NavigationService } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { RecordCard } from '@/kit/lists/RecordCard'
import { cvPage } from './cvPage'
import { dateOrText, rankOnVessel } from './cvTexts'
import { type CvRow, fullName, pictureOf } from './records'

/** A seafarer who looks for a berth, by an agency or alone. A press opens the CV. */
export const CvCard = observer(function CvCard({ cv }: { cv: CvRow }) {
  const { isAgency, flag, nationality, companyName, crewUserJobPreference: wish } = cv
  const number = isAgency ? cv.postCvId : cv.id
  return (
    <RecordCard onPress={() => NavigationService.open(cvPage(cv))}>
      <PictureRow
        picture={pictureOf(cv)}
        placeholder={images.icon.Profile_Placeholder}
        title={fullName(cv)}
        lines={[
          labelled(translate('date_of_birth'), dateOrText(cv.dateOfBirth)),
          labelled(translate('nationality'), nationality ?? '--'),
          labelled(translate('CV_ID'), number ?? '--'),
          isAgency ? companyName : undefined,
        ]}
      >
        <View style={styles.rank}>
          {flag && <CountryFlag code={filterWrongCountryCode(flag)} size={20} style={styles.flag} />}
          <Text style={[textSmallBlack, styles.words]} numberOfLines={1}>
            {rankOnVessel(wish?.firstPrefRank, wish?.firstPrefVesselType)}
          </Text>
        </View>
      </PictureRow>
    </RecordCard>
  )
})

const styles = StyleSheet.create({
  rank: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { height: 14 },
  words: { flexShrink: 1 },
})
