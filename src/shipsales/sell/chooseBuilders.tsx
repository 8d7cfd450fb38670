import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomButton } from '@/components/buttons/BottomButton'
import { TagView } from '@/components/display/TagGroup'
import { AppDimens } from '@/components/look/AppDimens'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { nameOf } from '../market/filterNames'
import { shipBuilders } from '../market/filters'

interface BuildersProps {
  chosen: readonly string[]
  onChoice(codes: string[]): void
}

function Builders({ chosen, onChoice }: BuildersProps) {
  const [ticked, tick] = useState(chosen)
  return (
    <>
      <ScrollView contentContainerStyle={styles.builders}>
        <View style={styles.chips}>
          {shipBuilders.map((builder) => {
            const checked = ticked.includes(builder.value)
            const others = ticked.filter((code) => code !== builder.value)
            return (
              <TagView
                key={builder.value}
                disabled={false}
                data={{ name: nameOf(builder), checked }}
                onPress={() => tick(checked ? others : [...others, builder.value])}
              />
            )
          })}
        </View>
      </ScrollView>
      <BottomButton
        title={translate('lang_OK')}
        onPress={() => onChoice(shipBuilders.flatMap(({ value }) => (ticked.includes(value) ? value : [])))}
      />
    </>
  )
}

/** Ships of one order may come from several countries. Answers their codes, or nothing. */
export const chooseBuilders = (chosen: readonly string[]) =>
  new Promise<string[] | undefined>((resolve) => {
    let codes: string[] | undefined
    openSheet(
      (close) => (
        <Builders
          chosen={chosen}
          onChoice={(choice) => {
            codes = choice
            close()
          }}
        />
      ),
      { title: translate('SP_select_ship_builder'), onClose: () => resolve(codes) },
    )
  })

const styles = StyleSheet.create({
  builders: { paddingHorizontal: AppDimens.space, paddingBottom: AppDimens.space },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_min },
})
