import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import type { ListLayout } from './ListLayout'

/** Shows a list in one column or in two. */
export const LayoutButton = observer(function LayoutButton({ layout }: { layout: ListLayout }) {
  const { column_line, column_grid } = images.shipSupply
  return (
    <ImageButton
      accessibilityLabel={translate(layout.isGrid ? 'lang_show_rows' : 'lang_show_grid')}
      icon={layout.isGrid ? column_line : column_grid}
      imageStyle={styles.icon}
      style={styles.button}
      onPress={layout.toggle}
    />
  )
})

const styles = StyleSheet.create({
  icon: { width: 20, height: 20 },
  button: { minWidth: 32, minHeight: 44 },
})
