/*
 * Lists the files of a documents store and lets the user add, open, send again or remove them. The
 * store holds all the state: the button leads through `pickInto` or straight to the store's file
 * picker, and the new files come back as rows because the section observes the store. Each record
 * becomes a `DocumentRow`, which works out its status and progress and leaves the drawing to
 * `FileRow`. Presses travel the other way, from the row through callbacks to the store.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import type { DocumentsStore } from '@/common/files/DocumentsStore'
import type { DocumentRecord } from '@/common/files/FileUploader'
import { getFileSuffix } from '@/common/files/kinds'
import { transfers } from '@/common/files/transfers'
import { browseAttachment } from '@/common/pages'
import { useChosen, useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { AddButton } from '../buttons/AddButton'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { images } from '../look/images'
import { openChoice } from '../overlay/openChoice'
import { FileRow } from './FileRow'

export interface DocumentUploadSectionProps {
  documentObservable: DocumentsStore
  headerTitleText?: string
  uploadBtnText: string
  /**
   * Puts an asterisk before the title, so it shows nothing without `headerTitleText`. It checks
   * nothing.
   */
  required?: boolean
  /** Which files it takes. */
  hint?: string
  error?: string
  /** Takes no photos: the button leads to the phone's files. */
  filesOnly?: boolean
  /**
   * Stops adding, removing and sending again. A stored file can still be opened.
   */
  disabled?: boolean
  /** It stands below something that has room of its own. */
  isBelow?: boolean
  /** The user took a file off the list. */
  onRemove?: (index: number) => void
}

export interface PickOptions {
  /** Most photos of this pick. */
  maxImages?: number
  /** What the user should know of the files. */
  message?: string
  /**
   * Leaves out the phone's files even where the store allows them.
   */
  photosOnly?: boolean
}

/** Offers the camera, the photo library and the phone's files. */
export async function pickInto(
  documents: DocumentUploadSectionProps['documentObservable'],
  { maxImages, message, photosOnly }: PickOptions = {},
) {
  // Text, icon and action stay together in one entry, so the index that comes back from the choice
  // finds its action. Two of the store's methods are handed over bare and later called on the
  // entry, so they must not need the store as `this`.
  const picks = [
    { text: 'lang_TakePhoto', icon: images.icon.camera, pick: documents.takePhotoAndUpload },
    {
      text: 'lang_SelectFromLibrary',
      icon: images.im.im_button_photo(),
      pick: () => documents.pickPhotosAndUpload({ maxImages }),
    },
    ...(documents.enablePickingDocuments && !photosOnly
      ? [{ text: 'IM_Files', icon: images.im.im_button_files(), pick: documents.pickAndUploadDocuments }]
      : []),
  ]
  // The cancel entry comes right after the picks: at index 3 when files are offered, at 2 when
  // they are not.
  const picked = await openChoice({
    options: [...picks.map(({ text }) => translate(text)), translate('lang_Cancelled')],
    icons: picks.map(({ icon }) => icon),
    cancel: picks.length,
    message,
  })
  // No answer becomes -1 and cancel lies one past the end, so both find no entry and nothing is
  // called.
  await picks[picked ?? -1]?.pick()
}

/** The files of a documents store, with a button that adds more. They upload at once. */
export const DocumentUploadSection = observer(function DocumentUploadSection({
  documentObservable: store,
  headerTitleText,
  uploadBtnText,
  filesOnly,
  disabled,
  isBelow,
  onRemove,
  ...props
}: DocumentUploadSectionProps) {
  const enter = useEntered()
  const notePress = useChosen(store.documents.length)
  // Nobody waits for the pick, so the handler returns at once. With `filesOnly` there is no choice
  // to make and the files open directly.
  const add = () => {
    notePress()
    void (filesOnly ? store.pickAndUploadDocuments() : pickInto(store))
  }
  return (
    <View style={[styles.section, isBelow && styles.below]}>
      {headerTitleText ? (
        <Text style={styles.title}>
          {props.required && <Text style={styles.mark}>* </Text>}
          {headerTitleText}
        </Text>
      ) : null}
      {store.documents.map(
        (document, index) =>
          document.deleted !== 1 && (
            <DocumentRow
              key={document.uri || index}
              document={document}
              isLast={index === store.documents.length - 1}
              disabled={disabled}
              onOpen={() => openFile(document, store.documents)}
              onRetry={() => void store.retryUploadDocument(document.uri)}
              onRemove={() => {
                enter()
                // The index counts in the whole list, because deleted records are skipped while
                // drawing and not filtered out before. With the first of three deleted, the top
                // row stands for index 1.
                store.removeDocument(index)
                // This is the index from before the removal; the store may hold another file there
                // by now.
                onRemove?.(index)
              }}
            />
          ),
      )}
      {props.hint ? <Text style={styles.hint}>{props.hint}</Text> : null}
      <AddButton
        icon={images.icon.addattachement}
        title={uploadBtnText}
        disabled={disabled}
        style={!headerTitleText && !props.hint && !store.hasDocuments && styles.alone}
        onPress={add}
      />
      {props.error ? (
        <Text aria-live="polite" style={styles.error}>
          {props.error}
        </Text>
      ) : null}
    </View>
  )
})

/**
 * An address on the server outweighs `isUploading`. Only an explicit false means failure, so a
 * record that has not set it yet counts as processing.
 */
function statusOf({ remoteUri, isUploading }: DocumentRecord) {
  if (remoteUri) return 'lang_attchment_uploaded'
  return isUploading === false ? 'lang_attchment_failed' : 'lang_attchment_processing'
}

/**
 * The name's suffix comes first; the recorded type serves only when the name yields none.
 */
const typeOf = ({ name, type }: DocumentRecord) => getFileSuffix(name) || type

/** A picture opens among the others of its list, to leaf through. */
function openFile(file: DocumentRecord, list: readonly DocumentRecord[]) {
  // Files without a server address have nothing to open and stay out. The rest go in whatever
  // their kind, each with its type.
  const stored = list.filter(({ remoteUri, deleted }) => remoteUri && deleted !== 1)
  const images = stored.map((one) => ({ type: typeOf(one), path: one.remoteUri }))
  browseAttachment({ title: file.name, type: typeOf(file), path: file.remoteUri, images })
}

interface DocumentRowProps {
  document: DocumentRecord
  isLast: boolean
  disabled?: boolean
  onOpen: () => void
  /**
   * Reaches `FileRow` with the remaining props, which offers it only for a failed file in a list
   * that is not disabled.
   */
  onRetry: () => void
  onRemove: () => void
}

/**
 * An observer of its own, so that observable progress read here redraws this row and not the whole
 * section.
 */
const DocumentRow = observer(function DocumentRow({ document, onOpen, onRemove, ...row }: DocumentRowProps) {
  const { uri, name, size, isUploading, remoteUri } = document
  // The same rule as in `statusOf`, and the two must agree: a row is stored, moving or failed,
  // never two at once. A moving file without a known transfer shows progress 0.
  const isMoving = !remoteUri && isUploading !== false
  return (
    <FileRow
      {...row}
      name={name}
      kind={typeOf(document)}
      size={size}
      status={statusOf(document)}
      progress={isMoving ? (transfers.of(uri)?.progress ?? 0) : undefined}
      isMoving={isMoving}
      failed={!remoteUri && !isMoving}
      onOpen={remoteUri ? onOpen : undefined}
      onEnd={onRemove}
    />
  )
})

const styles = StyleSheet.create({
  section: { padding: AppDimens.space, backgroundColor: AppColors.white },
  title: {
    marginBottom: AppDimens.space_min,
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  mark: { color: AppColors.asteriskRed },
  below: { paddingTop: 0 },
  // Nothing stands above it.
  alone: { marginTop: 0 },
  hint: { marginTop: AppDimens.space_min, fontSize: AppDimens.font_size_small, color: AppColors.textLabel },
  error: { marginTop: AppDimens.space_4, fontSize: AppDimens.font_size_small, color: AppColors.errorColor },
})
