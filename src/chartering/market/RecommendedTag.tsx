/*
 * Tells whether an enquiry is recommended and draws the label for it. The label checks nothing
 * itself, so its user has to ask isRecommended first.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import type { CargoEnquiry } from '../records'

/**
 * The flag is text: '1' counts, while '0' or a missing flag does not.
 */
export const isRecommended = ({ recommendFlag }: CargoEnquiry) => recommendFlag === '1'

/** The platform stands behind an enquiry. */
export const RecommendedTag = observer(() => (
  <View style={styles.tag}>
    <Text style={styles.text}>{translate('CH_cargo_details_Recommend')}</Text>
  </View>
))

/**
 * Without alignSelf the tag would stretch across a parent that lays out in a column.
 */
const styles = StyleSheet.create({
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_2,
    borderRadius: AppDimens.space_least,
    backgroundColor: AppColors.orange,
  },
  text: { fontSize: AppDimens.font_size_small, fontWeight: AppDimens.weight_600, color: AppColors.white },
})
