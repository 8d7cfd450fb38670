import { observer } from 'mobx-react-lite'
import { AddButton } from '@/components/buttons/AddButton'
import { BottomButton } from '@/components/buttons/BottomButton'
import { ImagePickerModal } from '@/components/media/ImagePickerModal'
import { BrowseImages } from '@/core/feedback/imageViewer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useEntered, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { storePhoto } from '../storePhoto'
import { BannerImageCard } from './BannerImageCard'
import { Banners, bannerInUse } from './Banners'

/** As the company's first page shows it. */
const SHAPE = { cropWidth: 1080, cropHeight: 432 }

/** The company's banners: which one its visitors see, and new ones. */
export default observer(function UploadBannerScreen({ navigation }: ScreenProps) {
  const banners = useWritten(() => new Banners())
  const { page, list } = banners
  const enter = useEntered()
  useRefresh(() => page.data || page.load(), onOpen)
  const inUse = bannerInUse(list)?.path
  const change = (change: (path: string) => void, path: string) => () => {
    enter()
    change(path)
  }
  const save = async () => {
    if (await banners.save()) navigation.goBack()
  }
  return (
    <RecordPage
      title={translate('Supplier_UploadBannerScreen_commonheader_title')}
      navigation={navigation}
      store={page}
      onRefresh={page.reload}
      foot={<BottomButton title={translate('lang_Save')} onPress={save} />}
    >
      {list.map(({ path }, index) => (
        <BannerImageCard
          key={path}
          source={path}
          selected={path === inUse}
          onSelectedPress={change(banners.choose, path)}
          onWatchPress={() => BrowseImages(list, index, { imageKey: 'path' })}
          onDeletePress={change(banners.remove, path)}
        />
      ))}
      <ImagePickerModal
        multiple={false}
        cropping
        freeStyleCropEnabled={false}
        {...SHAPE}
        onCallback={async ({ source }) => {
          const path = source?.[0] && (await storePhoto(source[0]))
          if (path) change(banners.add, path)()
        }}
      >
        <AddButton title={translate('Supplier_AddNewsScreen_License_placeholder')} />
      </ImagePickerModal>
    </RecordPage>
  )
})
