import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { replaceTimeWithTranslate } from '@/common/texts'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { DocumentListView } from '@/kit/files/DocumentListView'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { Timeline } from '@/kit/record/Timeline'
import { postedAgo } from '@/rfq'
import { entryText } from './names'
import type { OwnEntry, OwnFile } from './records'

const isFromPlatform = ({ platform }: { platform?: string }) => platform === 'HRB'

const iconOf = (entry: OwnEntry) => {
  const { adminTimeline, attachmentTimeline, infoTimeline } = images.icon
  if (entry.attachment?.length) return attachmentTimeline
  return isFromPlatform(entry) ? adminTimeline : infoTimeline
}

const writtenWhen = ({ createdDate }: OwnEntry) =>
  postedAgo(createdDate) || replaceTimeWithTranslate(String(createdDate ?? ''))

/** Files under a title. Without any there is nothing to unfold. */
export const Files = observer(function Files({ title, files = [] }: { title: string; files?: OwnFile[] }) {
  if (files.length === 0) return null
  return (
    <CollapsibleSection title={translate(title)}>
      <DocumentListView store={{ documents: files }} />
    </CollapsibleSection>
  )
})

/** The files that came and went with it, and what has happened to a record. */
export const RecordTimeline = observer(function RecordTimeline({ entries = [] }: { entries?: OwnEntry[] }) {
  const files = entries.flatMap(({ attachment = [] }) => attachment)
  return (
    <>
      <Files
        title="ME_mybusiness_attachments_received"
        files={files.filter((file) => !isFromPlatform(file))}
      />
      <Files title="ME_mybusiness_attachments_sent" files={files.filter(isFromPlatform)} />
      {entries.length > 0 && (
        <CollapsibleSection title={translate('Timeline')}>
          <Timeline entries={entries} icon={iconOf}>
            {(entry) => (
              <View style={styles.entry}>
                <Text selectable style={styles.text}>
                  {entryText(entry)}
                </Text>
                <DocumentListView store={{ documents: entry.attachment }} />
                <Text style={textSmallGrey}>
                  {entry.createdUserName} {writtenWhen(entry)}
                </Text>
              </View>
            )}
          </Timeline>
        </CollapsibleSection>
      )}
    </>
  )
})

const styles = StyleSheet.create({
  entry: { gap: AppDimens.space_4 },
  text: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
