import { observer } from 'mobx-react-lite'
import { useCallback, useEffect, useState } from 'react'
import { ActivityIndicator, ScrollView, StyleSheet, Text } from 'react-native'
import { replaceContent } from '@/common/CommonUtils'
import { DISPLAY_TIME_V1, format } from '@/common/DateUtils'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { imageSource } from '@/components/media/imageSource'
import { RequestErrorView } from '@/components/page/EmptyView'
import { PageContainer } from '@/components/page/PageContainer'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ErrorCode } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { openLink } from '@/platform/links'
import { IMBrokerApi, type PushMessage } from '../IMBrokerApi'

/** One message of the platform, whole. */
export default observer(function ChatSystemPromotionDetailScreen({
  route,
  navigation,
}: ScreenProps<{ id: string }>) {
  const { id } = route.params
  const [message, setMessage] = useState<PushMessage>()
  const [hasFailed, setFailed] = useState(false)

  const load = useCallback(async () => {
    setFailed(false)
    const { errorCode, errorMessage, data } = await IMBrokerApi.getPushMessageDetail(id)
    if (errorCode === ErrorCode.SUCCESS && data) return setMessage(data)
    setFailed(true)
    Toast.fail(errorMessage)
  }, [id])
  useEffect(() => void load(), [load])

  return (
    <>
      <HeaderBar title={translate('CH_details')} navigation={navigation} />
      <PageContainer style={styles.page}>
        {message ? (
          <Message {...message} />
        ) : hasFailed ? (
          <RequestErrorView onPress={() => void load()} />
        ) : (
          <ActivityIndicator style={styles.waiting} color={AppColors.baseColor} />
        )}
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
  waiting: { flexGrow: 1 },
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
