import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'

const { Container, Dry_Bulk, Oil_Tanker, Chemical } = images.crewing

/** By the key of the vessel type. The others have none. */
export const vesselPictures: Record<string, PictureSource | undefined> = {
  CONTAINER: Container,
  DRY_BULK: Dry_Bulk,
  TANKER: Oil_Tanker,
  CHEMICAL: Chemical,
}
