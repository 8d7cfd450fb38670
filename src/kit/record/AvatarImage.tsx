import { images } from '@/components/look/images'
import { RemoteImage, type RemoteImageProps } from '@/components/media/RemoteImage'

export interface AvatarImageProps extends Omit<RemoteImageProps, 'style'> {
  size?: number
}

/** A round picture of a person or a company. */
export const AvatarImage = ({ size = 50, placeholder = images.icon.avatar, ...props }: AvatarImageProps) => (
  <RemoteImage
    {...props}
    placeholder={placeholder}
    failed={placeholder}
    holderStyle={{ width: size, height: size }}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
)
