import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import { NavigationService } from '@/core/navigation/NavigationService'
import { SubCategoryName } from '@/core/roles/roles'
import { RFQHeader } from '@/core/settings/codes'
import { phrase } from '@/i18n/phrase'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { DetailRows } from '@/kit/record/ItemInfoRow'
import { headingOf } from './groups'
import { type DetailGroup, isBlank } from './readDetails'
import { VesselInfoCard } from './VesselInfoCard'

interface BodyProps {
  group: DetailGroup
}

const PURPOSES = {
  loading: 'ME_mybusiness_RFQPage_Loading_label',
  discharging: 'ME_mybusiness_RFQPage_Discharging_label',
  ownersMatter: 'ME_mybusiness_RFQPage_OwnerMatter_label',
} as const

const Purposes = observer(function Purposes({ group }: BodyProps) {
  return (
    <View>
      {(Object.keys(PURPOSES) as (keyof typeof PURPOSES)[]).map((purpose) => (
        <View
          key={purpose}
          role="checkbox"
          aria-checked={Boolean(group[purpose])}
          aria-disabled
          style={styles.purpose}
        >
          <Text style={styles.grow}>{translate(PURPOSES[purpose])}</Text>
          <Picture
            source={group[purpose] ? images.icon.round_check_yes : images.icon.unselected_gray}
            size={20}
          />
        </View>
      ))}
    </View>
  )
})

const Purchase = observer(function Purchase({ group }: BodyProps) {
  const { purchasingCategory: code = '', isViewAttachment } = group
  const names: Record<string, string> = SubCategoryName.SS
  return (
    <>
      {code !== '' && (
        <Text style={textSmallGrey}>
          {translate('ME_mybusiness_RFQPage_PurchasingCategory_label') +
            transLanguageFromKeywork(names[code] ?? code)}
        </Text>
      )}
      {isViewAttachment === true && (
        <Text style={[textSmallGrey, styles.note]}>
          {translate('ME_mybusiness_RFQPage_AttachmentDetails_label')}
        </Text>
      )}
    </>
  )
})

const GroupBody = observer(function GroupBody({ group }: BodyProps) {
  const { vesselInfo, cargoId, items, entries, files } = group
  return (
    <View style={styles.body}>
      <VesselInfoCard vessel={vesselInfo} />
      {cargoId && (
        <Text style={textNormalBlack}>
          {phrase(translate('ME_mybusiness_RFQPage_CargoID_label'), cargoId)}
        </Text>
      )}
      {group.group === RFQHeader.Purpose_of_Call && <Purposes group={group} />}
      <Purchase group={group} />
      <DetailRows rows={items} />
      {entries.map(({ name, items: rows }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a request may name a product twice
        <View key={index} style={styles.box}>
          {name ? <Text style={styles.product}>{name}</Text> : null}
          <DetailRows rows={rows} />
        </View>
      ))}
      {files.length > 0 && (
        <AttachmentLabelList files={files} images={files} navigation={NavigationService} />
      )}
    </View>
  )
})

const KNOWN: readonly string[] = Object.values(RFQHeader)

/** What a request asks for, group by group. One that this version does not know says nothing to its reader. */
export const RFQGroups = observer(function RFQGroups({ groups }: { groups: readonly DetailGroup[] }) {
  const isShown = (group: DetailGroup) =>
    KNOWN.includes(group.group) && (group.group === RFQHeader.Purpose_of_Call || !isBlank(group))
  return groups.filter(isShown).map((group, index) => (
    <CollapsibleSection
      // biome-ignore lint/suspicious/noArrayIndexKey: a name may come twice
      key={index}
      title={headingOf('RFQHeader', group.title)}
      isFixed={group.groupFixed}
    >
      <GroupBody group={group} />
    </CollapsibleSection>
  ))
})

const styles = StyleSheet.create({
  body: { gap: AppDimens.space_least },
  box: {
    gap: AppDimens.space_min,
    padding: AppDimens.space_least,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.background,
  },
  purpose: { flexDirection: 'row', alignItems: 'center', minHeight: 36 },
  grow: { ...textNormalBlack, flex: 1 },
  note: { fontStyle: 'italic' },
  product: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
