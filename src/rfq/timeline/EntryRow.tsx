import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import { openChoice } from '@/components/overlay/openChoice'
import type { TimelineEntry } from '@/core/api/rfq'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { AvatarImage } from '@/kit/record/AvatarImage'
import { TimelineRow } from '@/kit/record/Timeline'
import { postedAgo } from './postedAgo'
import type { TimelineStore } from './TimelineStore'

/** Who writes for the platform. */
const ADMIN_USER_NAME = 'Harborly'

const flagOf = ({ admin, attachments = [] }: TimelineEntry) => {
  const { adminTimeline, attachmentTimeline, infoTimeline } = images.icon
  if (admin) return adminTimeline
  return attachments.length > 0 ? attachmentTimeline : infoTimeline
}

interface EntryRowProps {
  entry: TimelineEntry
  isLast: boolean
  /** Without it, the entry is only read. */
  timeline?: TimelineStore
  navigation: ScreenNavigation
}

/** What one side, or the platform, had to say of an order. */
export const EntryRow = observer(function EntryRow({ entry, isLast, timeline, navigation }: EntryRowProps) {
  const { id, admin, avatar, userName, content, attachments, isPoster, postTime } = entry
  const askToDelete = async (entryId: string) => {
    const options = [translate('lang_delete'), translate('lang_Cancelled')]
    if ((await openChoice({ options, destructive: 0, cancel: 1 })) === 0)
      await timeline?.deleteTimeline(entryId)
  }
  return (
    <View style={styles.row}>
      <TimelineRow icon={flagOf(entry)} isLast={isLast}>
        <View style={styles.card}>
          <View style={styles.main}>
            {content ? (
              <Text selectable style={styles.text}>
                {content}
              </Text>
            ) : null}
            <AttachmentLabelList
              files={attachments}
              images={timeline?.attachmentImages}
              navigation={navigation}
            />
            <View style={styles.foot}>
              <AvatarImage source={admin ? images.icon.adminAvatar : avatar} size={20} />
              <Text style={styles.note}>
                {admin ? ADMIN_USER_NAME : userName} {postedAgo(postTime)}
              </Text>
            </View>
          </View>
          {timeline && isPoster && id !== undefined && (
            <ImageButton
              icon={images.icon.extraSelected}
              accessibilityLabel={translate('lang_more')}
              style={styles.more}
              onPress={() => void askToDelete(id)}
            />
          )}
        </View>
      </TimelineRow>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { paddingHorizontal: AppDimens.space_small },
  card: { flexDirection: 'row', borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  main: { flex: 1, gap: AppDimens.space_min, padding: AppDimens.space_small },
  text: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  foot: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_6 },
  note: { ...textSmallGrey, flex: 1 },
  more: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
})
