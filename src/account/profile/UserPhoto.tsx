import { observer } from 'mobx-react-lite'
import { images } from '@/components/look/images'
import { RemoteImage } from '@/components/media/RemoteImage'
import { currentUser } from '@/core/user/currentUser'

const SIZE = 40

/** The signed-in user's picture, or one that stands for nobody yet. */
export const UserPhoto = observer(function UserPhoto() {
  return (
    <RemoteImage
      source={currentUser.userInformation.userAvatar}
      placeholder={images.icon.avatar}
      failed={images.icon.avatar}
      needResize
      style={{ width: SIZE, height: SIZE, borderRadius: SIZE / 2 }}
    />
  )
})
