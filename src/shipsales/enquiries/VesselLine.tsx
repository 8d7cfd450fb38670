import { observer } from 'mobx-react-lite'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { Touchable } from '@/components/buttons/Touchable'
import { PictureRow } from '@/components/display/PictureRow'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { ListingPrice } from '../market/ListingPrice'
import type { Listing } from '../records'
import { goneAs } from '../status'

/** The vessel that a form or a page is about. */
export const VesselLine = observer(function VesselLine({
  vessel,
  onPress,
}: {
  vessel: Listing
  onPress?: () => void
}) {
  const gone = goneAs(vessel)
  const line = (
    <PictureRow
      picture={vessel.imagePath}
      placeholder={images.snp.new_building_ship}
      title={vessel.title || EMPTY_PLACEHOLDER}
      lines={[vessel.seqNum, gone && translate(gone)]}
    >
      <ListingPrice listing={vessel} />
    </PictureRow>
  )
  return <Section padded>{onPress ? <Touchable onPress={onPress}>{line}</Touchable> : line}</Section>
})
