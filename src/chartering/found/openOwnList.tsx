import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PagesList } from '@/components/lists/PagesList'
import { MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { openSheet } from '@/components/overlay/Sheet'
import type { OwnListings } from './Listings'

interface OwnListProps<Own> {
  title: string
  listings: OwnListings<Own>
  textOf(own: Own): string
  noteOf(own: Own): string
  /** Opens the page on which they are looked after. */
  manage: { title: string; onPress(): void }
}

const OwnList = observer(function OwnList<Own>({
  listings,
  textOf,
  noteOf,
  manage,
  close,
}: OwnListProps<Own> & { close(): void }) {
  const { own, idOf, chosenId } = listings
  const choose = (id: string) => {
    close()
    listings.putInFront(id)
    listings.choose(id)
  }
  return (
    <View style={{ flex: 1 }}>
      <PagesList
        pages={own}
        refreshable={false}
        renderItem={(one) => (
          <FieldRow
            layout="above"
            frame="line"
            label={noteOf(one)}
            value={textOf(one)}
            end={idOf(one) === chosenId ? images.icon.icon_bunker_check : 'none'}
            onPress={() => choose(idOf(one))}
          />
        )}
      />
      <ActionBar
        actions={[
          {
            title: manage.title,
            onPress: () => {
              close()
              manage.onPress()
            },
          },
        ]}
      />
    </View>
  )
}) as <Own>(props: OwnListProps<Own> & { close(): void }) => ReactNode

/** All that the user has on the market, where the strip is too narrow for it. */
export const openOwnList = <Own,>(list: OwnListProps<Own>) =>
  openSheet((close) => <OwnList {...list} close={close} />, { title: list.title, top: MySize(120) })
