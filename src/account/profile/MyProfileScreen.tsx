/*
 * Lists the photo, name, phone and email of the signed-in user, each in a row that leads to its
 * own way of changing it. The photo is picked, cropped and uploaded from here, while the other
 * rows open further screens, some of them by way of the account verification. Rows whose new value
 * is still under review cannot be pressed. The values are read from `UserStore` on each render, so
 * the list shows what was changed elsewhere.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { isChinaChannel } from '@/common/device'
import { TagView } from '@/components/display/TagGroup'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { ImagePickerModal } from '@/components/media/ImagePickerModal'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { EditType, USER_STATUS } from '../constants'
import { isVerify } from '../session/userChecks'
import { UserStore } from '../UserStore'
import { ReviewState } from './ReviewState'
import { UnverifiedNote } from './UnverifiedNote'
import { UserPhoto } from './UserPhoto'
import { uploadPhoto } from './uploadPhoto'

/**
 * Compared with the status of the photo and that of the name separately, so one can be under
 * review while the other is still open to change.
 */
const { VERIFICATION_IN_PROGRESS } = USER_STATUS

/** The user's own account, and the way to change each part of it. */
export default observer(function MyProfileScreen({ navigation }: ScreenProps) {
  const user = UserStore.userInformation
  // The phone row needs both parts: "86" and "13900000000" show as "+86 13900000000", and if
  // either is missing the row is empty.
  const { phoneDialingCode, phoneNumber } = user
  // The first decides the tag beside the email, its colour and the note below it. The second
  // decides which way the phone row takes: through the account verification in the China channel,
  // straight to the editing screen elsewhere.
  const [isVerified, isMainland] = [isVerify(), isChinaChannel()]

  // The title is translated here because the editing screen shows it unchanged, and the type
  // decides which fields appear there. The name goes this way in every channel; the email takes
  // the other one.
  const edit = (editTitle: string, editType: string) =>
    navigation.navigate('EditingProfileScreen', { editTitle: translate(editTitle), editType })
  /** What signs the user in takes the password first. */
  const editSafely = (editTitle: string, editType: string) =>
    navigation.navigate('AccountVerificationScreen', { editTitle: translate(editTitle), editType })

  // Kept apart because it is used in two places: bare while a photo is under review, and otherwise
  // as the child of the image picker. It has no press handler of its own, so the bare row does
  // nothing when touched.
  const photo = (
    <FieldRow
      label={translate('mobile_my_photo')}
      layout="beside"
      frame="line"
      extra={
        <>
          <ReviewState status={user.userAvatarStatus} />
          <UserPhoto />
        </>
      }
      style={styles.photoRow}
    />
  )
  // The name row loses its handler during a review just as the photo loses its picker. The phone
  // and email rows have no such state and can be pressed at any time.
  return (
    <View style={styles.screen}>
      <HeaderBar title={translate('ME_mybusiness_User_Profile_section_title')} navigation={navigation} />
      <PageContainer avoidKBcover>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.card}>
            {user.userAvatarStatus === VERIFICATION_IN_PROGRESS ? (
              photo
            ) : (
              <ImagePickerModal
                multiple={false}
                cropping
                freeStyleCropEnabled={false}
                cropWidth={540}
                cropHeight={540}
                onCallback={({ source }) => {
                  // The callback can come without a picture, so the first one is looked for before
                  // uploading. One is enough, as `multiple` is off, and the equal crop sides of
                  // 540 make it a square. The upload is not awaited here.
                  if (source?.[0]) void uploadPhoto(source[0])
                }}
              >
                {photo}
              </ImagePickerModal>
            )}
            <FieldRow
              label={translate('lang_profileName')}
              layout="beside"
              frame="line"
              value={user.userName}
              extra={<ReviewState status={user.nicknameStatus} />}
              onPress={
                user.nicknameStatus === VERIFICATION_IN_PROGRESS
                  ? undefined
                  : () => edit('lang_profileName', EditType.EDIT_TYPE_NAME)
              }
            />
            <FieldRow
              label={translate('lang_Phone')}
              layout="beside"
              frame="line"
              value={phoneDialingCode && phoneNumber ? `+${phoneDialingCode} ${phoneNumber}` : ''}
              onPress={() =>
                isMainland
                  ? editSafely('change_info_change_mobile_number', EditType.EDIT_TYPE_PHONE)
                  : edit('lang_Phone', EditType.EDIT_TYPE_PHONE)
              }
            />
            <FieldRow
              label={translate('lang_Email_Address')}
              value={user.userEmail}
              placeholder={translate('lang_Email')}
              extra={
                <TagView
                  data={translate(
                    isVerified ? 'supplierhome_subheader_verified' : 'supplierhome_subheader_unverified',
                  )}
                  textColors={[AppColors.white, AppColors.white]}
                  backgroundColors={[isVerified ? AppColors.green : AppColors.noteColor, '']}
                  itemStyle={styles.tag}
                />
              }
              onPress={() => editSafely('change_info_change_email_address', EditType.EDIT_TYPE_EMAIL)}
            />
            {!isVerified && <UnverifiedNote />}
          </View>
        </ScrollView>
      </PageContainer>
    </View>
  )
})

/**
 * The card hides what overflows so that the rows in it are cut to its rounded corners. The tag
 * drops its minimum height and border to fit into the email row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background },
  content: { padding: AppDimens.space_small },
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: AppColors.white },
  photoRow: { minHeight: 60 },
  tag: { minHeight: 0, borderWidth: 0 },
})
