import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { GridLayout } from '@/components/display/GridLayout'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Spot } from '@/kit/form/Spot'
import { Section } from '@/kit/page/Section'
import { money } from '@/kit/prices/money'
import type { PanamaFormStore } from './PanamaFormStore'
import { showTypes } from './showTypes'
import { endorsementTypes, FEE_CURRENCY, ONLINE_PROCESSING_FEE, rankOf } from './tables'

/** Which endorsements are applied for. Those that the seafarer cannot have are off. */
export const TypeFields = observer(function TypeFields({ form }: { form: PanamaFormStore }) {
  const { offered, endorsementTypeIds, crewRank } = form
  const fees = rankOf(crewRank)?.fees
  return (
    <Spot at="types">
      <Section
        required
        title={translate('MS_Endorsement_Type')}
        end={
          <ImageButton
            icon={images.icon.info}
            accessibilityLabel={translate('MS_Endorsement_Type')}
            onPress={() => showTypes()}
          />
        }
      >
        <GridLayout
          data={endorsementTypes}
          numColumns={2}
          square={false}
          flat={false}
          style={styles.types}
          renderItem={({ item: type }) => {
            const { typeId } = type
            const isOffered = offered.includes(type)
            const fee = isOffered && fees?.[typeId]
            return (
              <CheckBox
                checked={endorsementTypeIds.includes(typeId)}
                disabled={!isOffered}
                accessibilityLabel={translate(type.type)}
                onPress={() => form.selectEndorsementType(typeId)}
              >
                <View style={styles.texts}>
                  <Text style={textNormalBlack}>{translate(type.type)}</Text>
                  {fee ? <Text style={textSmallGrey}>{money(fee, FEE_CURRENCY)}</Text> : null}
                </View>
              </CheckBox>
            )
          }}
        />
        {endorsementTypeIds.length > 0 && (
          <Text style={styles.fee}>
            {labelled(translate('MS_Online_Processing_Fee'), money(ONLINE_PROCESSING_FEE, FEE_CURRENCY))}
          </Text>
        )}
      </Section>
    </Spot>
  )
})

const styles = StyleSheet.create({
  types: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_small },
  texts: { flex: 1, gap: AppDimens.space_2 },
  fee: { ...textSmallGrey, paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.space_small },
})
