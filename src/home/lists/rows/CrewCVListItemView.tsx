import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { CountryFlag } from '@/components/display/CountryFlag'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { filterWrongCountryCode } from '@/components/select/countries'
import { translate } from '@/i18n/translate'
import { DealCard } from '@/rfq'
import { PictureRow } from '../../PictureRow'
import type { ListRow } from '../ListRow'

/** Some write their date of birth as they like. */
function birthday(written?: string) {
  const shown = format(written)
  return shown === 'Invalid date' ? written : shown
}

/** A seafarer who looks for a berth, by an agency or alone. */
export const CrewCVListItemView = observer(function CrewCVListItemView({
  row,
  onPress,
}: {
  row: ListRow
  onPress(): void
}) {
  const { isAgency, flag, nationality, companyName } = row
  const { firstPrefRank, firstPrefVesselType } = row.crewUserJobPreference ?? {}
  const number = isAgency ? row.postCvId : row.id
  return (
    <DealCard onPress={onPress}>
      <PictureRow
        picture={isAgency ? row.companyLogoUrl : row.avatarUrl}
        placeholder={images.icon.Profile_Placeholder}
        title={[row.firstName, row.middleName, row.lastName].filter(Boolean).join(' ')}
        lines={[
          `${translate('date_of_birth')}: ${birthday(row.dateOfBirth)}`,
          `${translate('nationality')}: ${nationality ?? '--'}`,
          `${translate('CV_ID')}: ${number ?? '--'}`,
          isAgency ? companyName : undefined,
        ]}
      >
        <View style={styles.rank}>
          <CountryFlag code={filterWrongCountryCode(flag)} size={20} style={styles.flag} />
          <Text style={[textSmallBlack, styles.words]} numberOfLines={1}>
            {[firstPrefRank, firstPrefRank && firstPrefVesselType].filter(Boolean).join(' on ')}
          </Text>
        </View>
      </PictureRow>
    </DealCard>
  )
})

const styles = StyleSheet.create({
  rank: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  flag: { height: 14 },
  words: { flexShrink: 1 },
})
