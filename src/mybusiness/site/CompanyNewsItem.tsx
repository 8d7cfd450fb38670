import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { forDisplay } from '@/common/dates'
import { Touchable } from '@/components/buttons/Touchable'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { RemoteImage } from '@/components/media/RemoteImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { CompanyNews } from '../MiniSiteApi'

interface Props {
  news: CompanyNews
  /** For the company itself, which has buttons of its own beside it. */
  isOwn?: boolean
}

/** What a company has published, with the way to the whole of it. */
export const CompanyNewsItem = observer(function CompanyNewsItem({ news, isOwn }: Props) {
  const { featurePic, subject, content = '', updateDate: createdDate = '' } = news
  return (
    <Touchable
      style={styles.news}
      disabled={isOwn}
      onPress={() =>
        NavigationService.navigate('newsDetail', {
          data: { ...news, content, createdDate },
          title: translate('lang_CompanyNews'),
        })
      }
    >
      <RemoteImage source={featurePic} needResize style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.subject}>
          {subject}
        </Text>
        <Text style={textSmallGrey}>{forDisplay(createdDate)}</Text>
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  news: { flexDirection: 'row', gap: AppDimens.space_small },
  picture: { width: 108, height: 74, borderRadius: AppDimens.space_min },
  texts: { flex: 1, justifyContent: 'space-between', paddingVertical: AppDimens.space_2 },
  subject: { ...textNormalBlack, lineHeight: 20, fontWeight: AppDimens.weight_600 },
})
