import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { signedIn } from '@/account'
import { IconTextButton } from '@/components/buttons/IconTextButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CvAttachments } from './CvAttachments'
import { CvHead } from './CvHead'
import { AgencyCv, SeafarerCv } from './CvSections'
import { CvStore } from './CvStore'
import type { CvHeading } from './records'

export interface CvParams {
  cv_id: string
  item?: CvHeading
  /** Opened from the saved ones: they have no star. */
  beSaved?: boolean
}

/** A seafarer's CV, with the way to whoever has posted it. */
export default observer(function CVDetailScreen({ navigation, route }: ScreenProps<CvParams>) {
  const { cv_id, item, beSaved } = route.params
  const [store] = useState(() => new CvStore(cv_id))
  // Whoever signs in may read more.
  useRefresh(store.load, onOpen, onSignIn)
  const { cv, isSaved } = store
  const asUser = (act: () => unknown) => () => void signedIn().then((isBack) => isBack && act())
  return (
    <RecordPage
      title={translate('lang_CV_Detail')}
      navigation={navigation}
      store={cv}
      rightIcon={beSaved || !cv.data ? undefined : images.crewing.star}
      rightIconStyle={{ tintColor: isSaved ? AppColors.yellow : AppColors.white }}
      rightLabel={translate(isSaved ? 'common_remove' : 'lang_Save')}
      onRightPress={asUser(store.toggleSaved)}
      foot={
        <IconTextButton
          text={translate('lang_chat')}
          icon={images.crewing.chat}
          textFirst={false}
          textStyle={styles.chatText}
          iconStyle={styles.chatIcon}
          style={styles.chat}
          onPress={asUser(store.chat)}
        />
      }
    >
      {(record) => {
        // Rows of lists know less of the seafarer than the record, and more of who has posted it.
        const whole = { ...item, ...record, id: cv_id }
        const Sections = whole.isAgency ? AgencyCv : SeafarerCv
        return (
          <>
            <CvHead cv={whole} />
            <CvAttachments cv={record} />
            <Sections cv={whole} />
          </>
        )
      }}
    </RecordPage>
  )
})

const styles = StyleSheet.create({
  chat: {
    minHeight: AppDimens.MySize(45),
    marginHorizontal: AppDimens.space_small,
    marginVertical: AppDimens.space_min,
    borderRadius: AppDimens.radius,
    backgroundColor: AppColors.baseColor,
  },
  chatText: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.white,
  },
  chatIcon: { width: 20, height: 20 },
})
