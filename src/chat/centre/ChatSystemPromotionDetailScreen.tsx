import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { DISPLAY_TIME_V1, format } from '@/common/dates'
import { replaceContent } from '@/common/texts'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { imageSource } from '@/components/media/imageSource'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { IMBrokerApi, type PushMessage } from '../IMBrokerApi'

/** One message of the platform, whole. */
export default observer(function ChatSystemPromotionDetailScreen({
  route,
  navigation,
}: ScreenProps<{ id: string }>) {
  const { id } = route.params
  const [message] = useState(() => new Loaded(IMBrokerApi.getPushMessageDetail))
  useLayoutEffect(() => void message.load(id), [message, id])
  return (
    <>
      <HeaderBar title={translate('CH_details')} navigation={navigation} />
      <PageContainer style={styles.page}>
        <LoadState store={message}>{(record) => <Message {...record} />}</LoadState>
      </PageContainer>
    </>
  )
})

const Message = observer(function Message(message: PushMessage) {
  const { title, coverUrl, linkUrl, createTime } = message
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      {coverUrl ? <Cover address={coverUrl} /> : null}
      <Text style={styles.text}>{replaceContent(message)}</Text>
      {linkUrl ? (
        <Text accessibilityRole="link" style={styles.link} onPress={() => void openLink(linkUrl)}>
          {linkUrl}
        </Text>
      ) : null}
      <Text style={styles.date}>{format(createTime, DISPLAY_TIME_V1)}</Text>
    </ScrollView>
  )
})

/** As wide as the page, and as high as the picture then is. */
function Cover({ address }: { address: string }) {
  const [aspectRatio, setAspectRatio] = useState(2)
  return (
    <Picture
      source={imageSource(address, { authorized: true }) as PictureSource}
      style={[styles.cover, { aspectRatio }]}
      onLoad={({ source: { width, height } }) => width && height && setAspectRatio(width / height)}
    />
  )
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  content: { gap: AppDimens.space_small, padding: AppDimens.space_large },
  title: {
    textAlign: 'center',
    fontSize: AppDimens.font_size_big,
    lineHeight: MySize(26),
    fontWeight: AppDimens.weight_700,
    color: AppColors.textColor,
  },
  cover: { width: '100%', borderRadius: 8 },
  text: { fontSize: AppDimens.font_size_middle, lineHeight: MySize(24), color: AppColors.grey6 },
  link: {
    paddingVertical: AppDimens.space_small,
    fontSize: AppDimens.font_size_normal,
    color: AppColors.baseColor,
  },
  date: { textAlign: 'right', fontSize: AppDimens.font_size_small, color: AppColors.placeholderColor },
})
