import { observer } from 'mobx-react-lite'
import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { AttachmentLabelList } from '@/components/named/AttachmentLabelList'
import type { DetailGroup } from '@/core/api/rfq'
import { NavigationService } from '@/core/navigation/NavigationService'
import { SubCategoryName } from '@/core/roles/roles'
import { RFQHeader } from '@/core/settings/codes'
import { phrase } from '@/i18n/phrase'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { CollapsibleSection } from '@/kit/record/CollapsibleSection'
import { type DetailChild, DetailRows } from '@/kit/record/ItemInfoRow'
import { childrenOf, factsIn, filesIn, headingOf } from './groups'
import { VesselInfoCard } from './VesselInfoCard'

interface BodyProps {
  group: DetailGroup
}

const Box = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>

const Entries = ({ entries }: { entries: readonly DetailChild[][] }) =>
  entries.map((rows, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they stay as they came
    <Box key={index}>
      <DetailRows rows={rows} />
    </Box>
  ))

const FactsBody = observer(function FactsBody({ group }: BodyProps) {
  const { vesselInfo, cargoId, info, crewList } = factsIn(group)
  return (
    <>
      <VesselInfoCard vessel={vesselInfo} />
      {cargoId && (
        <Text style={textNormalBlack}>
          {phrase(translate('ME_mybusiness_RFQPage_CargoID_label'), cargoId)}
        </Text>
      )}
      <DetailRows rows={info} />
      <Entries entries={crewList} />
    </>
  )
})

const EntriesBody = ({ group }: BodyProps) => <Entries entries={childrenOf<DetailChild[]>(group)} />

const PURPOSES = {
  loading: 'ME_mybusiness_RFQPage_Loading_label',
  discharging: 'ME_mybusiness_RFQPage_Discharging_label',
  ownersMatter: 'ME_mybusiness_RFQPage_OwnerMatter_label',
}

const PurposeBody = observer(function PurposeBody({ group }: BodyProps) {
  return (
    <>
      <View>
        {Object.entries(PURPOSES).map(([purpose, label]) => (
          <View
            key={purpose}
            role="checkbox"
            aria-checked={Boolean(group[purpose])}
            aria-disabled
            style={styles.purpose}
          >
            <Text style={styles.grow}>{translate(label)}</Text>
            <Picture
              source={group[purpose] ? images.icon.round_check_yes : images.icon.unselected_gray}
              size={20}
            />
          </View>
        ))}
      </View>
      <EntriesBody group={group} />
    </>
  )
})

interface Product {
  name?: string
  content?: DetailChild[]
}

const ProductsBody = observer(function ProductsBody({ group }: BodyProps) {
  const code = String(group.purchasingCategory ?? '')
  const names: Record<string, string> = SubCategoryName.SS
  const category = transLanguageFromKeywork(names[code] ?? code)
  return (
    <>
      {code !== '' && (
        <Text style={textSmallGrey}>
          {translate('ME_mybusiness_RFQPage_PurchasingCategory_label') + category}
        </Text>
      )}
      {group.isViewAttachment === true && (
        <Text style={[textSmallGrey, styles.note]}>
          {translate('ME_mybusiness_RFQPage_AttachmentDetails_label')}
        </Text>
      )}
      {childrenOf<Product>(group).map(({ name, content = [] }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a request may name a product twice
        <Box key={index}>
          <Text style={styles.product}>{name}</Text>
          <DetailRows rows={content} />
        </Box>
      ))}
    </>
  )
})

const TextsBody = ({ group }: BodyProps) =>
  childrenOf<string>(group).map((text, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a text may come twice
    <Text key={index} selectable style={textNormalBlack}>
      {text}
    </Text>
  ))

const FilesBody = ({ group }: BodyProps) => {
  const files = filesIn(group)
  return <AttachmentLabelList files={files} images={files} navigation={NavigationService} />
}

const BODIES: Record<string, ComponentType<BodyProps> | undefined> = {
  [RFQHeader.Insurance_Details]: FactsBody,
  [RFQHeader.Enquiry_Details]: FactsBody,
  [RFQHeader.Cargo_Details]: FactsBody,
  [RFQHeader.Vessel_Information]: FactsBody,
  [RFQHeader.Delivery_Address]: FactsBody,
  [RFQHeader.Fuel_Details]: EntriesBody,
  [RFQHeader.Purpose_of_Call]: PurposeBody,
  [RFQHeader.Product_Information]: ProductsBody,
  [RFQHeader.Delivery_Requirement]: TextsBody,
  [RFQHeader.Remarks]: TextsBody,
  [RFQHeader.Payment_Method]: TextsBody,
  [RFQHeader.Attachments]: FilesBody,
}

/** What a request asks for, group by group. One that this version does not know says nothing to its reader. */
export const RFQGroups = observer(function RFQGroups({ groups }: { groups: readonly DetailGroup[] }) {
  return groups.map((group, index) => {
    const Body = BODIES[group.group]
    return (
      Body && (
        <CollapsibleSection
          // biome-ignore lint/suspicious/noArrayIndexKey: a name may come twice
          key={index}
          title={headingOf('RFQHeader', group.group)}
          isFixed={group.groupFixed}
        >
          <View style={styles.body}>
            <Body group={group} />
          </View>
        </CollapsibleSection>
      )
    )
  })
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
