import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import { AddButton } from '@/components/buttons/AddButton'
import { Touchable } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { pickInto } from '@/components/media/DocumentUploadSection'

interface Pick {
  /** Most photos of one pick. */
  maxImages?: number
  /** What the user should know of the files, told with the choice of where to take them from. */
  buttonHint?: string
  noWarning?: boolean
  /** false: photos only. */
  enablePickingDocuments?: boolean
}

export interface DocumentPickButtonProps extends Pick {
  documentObservable: DocumentsStore
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

const picker = (store: DocumentPickButtonProps['documentObservable'], pick: Pick) => () =>
  void pickInto(store, {
    maxImages: pick.maxImages,
    message: pick.noWarning ? undefined : pick.buttonHint,
    photosOnly: pick.enablePickingDocuments === false,
  })

/** Whatever it holds, pressed, takes photos or files into the store, which uploads them. */
export const DocumentPickButton = ({
  documentObservable,
  children,
  style,
  accessibilityLabel,
  ...pick
}: DocumentPickButtonProps) => (
  <Touchable
    accessibilityLabel={accessibilityLabel}
    style={style}
    hitSlop={12}
    onPress={picker(documentObservable, pick)}
  >
    {children}
  </Touchable>
)

export interface DashedUploadBoxProps extends Omit<Pick, 'noWarning'> {
  store: DocumentPickButtonProps['documentObservable']
  title: string
}

/** The same, drawn as a dashed field with a title. */
export const DashedUploadBox = ({ store, title, ...pick }: DashedUploadBoxProps) => (
  <AddButton icon={images.icon.addattachement} title={title} onPress={picker(store, pick)} />
)
