import { use } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { ArePicturesDue } from '@/components/look/PicturesLater'
import { RemoteImage } from '@/components/media/RemoteImage'
import { isKnownPicture } from '@/core/settings/ApiEndpoints'
import { faceOf } from '../messages/names'
import type { ChatUser } from '../records'

export const PORTRAIT = MySize(48)

const person = images.icon.im_chat_list_headerImage()

/** The picture of somebody in the chat. */
export function Portrait({ address = '', size = PORTRAIT }: { address?: string; size?: number }) {
  const square = { width: size, height: size }
  if (!use(ArePicturesDue)) return <View style={square} />
  return (
    <RemoteImage
      source={isKnownPicture(address) && address}
      authorized
      needResize
      showLoading={false}
      placeholder={person}
      failed={person}
      holderStyle={square}
      style={[square, { borderRadius: size / 5 }]}
    />
  )
}

/** More would be too small to tell apart. */
const SHOWN = 9

/** The pictures of all who take part, in one square. */
export function Portraits({ people = [] }: { people?: readonly ChatUser[] }) {
  const shown = people.slice(0, SHOWN)
  if (shown.length < 2) return <Portrait address={faceOf(shown[0]).avatar} />
  const size = PORTRAIT / (shown.length < 5 ? 2 : 3)
  return (
    <View style={styles.square}>
      {shown.map((person) => (
        <View key={person.imUserName} style={styles.cell}>
          <Portrait address={faceOf(person).avatar} size={size - 2 * GAP} />
        </View>
      ))}
    </View>
  )
}

const GAP = 0.5

const styles = StyleSheet.create({
  square: {
    flexDirection: 'row',
    flexWrap: 'wrap-reverse',
    justifyContent: 'center',
    alignContent: 'center',
    width: PORTRAIT,
    height: PORTRAIT,
    borderRadius: PORTRAIT / 5,
    backgroundColor: AppColors.lightGrey1,
    overflow: 'hidden',
  },
  cell: { padding: GAP },
})
