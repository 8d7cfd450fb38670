import { paths } from '../endpoints'
import { ask, tell } from '../toolsService'

interface Option {
  id: string
}

interface CrewLine {
  nationality: { value: string }
  rank: Option
  quantity: number
}

/** What a crew costs. */
export const CrewCostApi = {
  getCodes: () => ask(paths.codes),
  calculateFullCrew: (vesselType: Option, wageScale: Option, nationality: Option) =>
    tell(paths.calculateFullCrew, {
      nationality: nationality.id,
      vessel_type_id: vesselType.id,
      wage_scale_standard_id: wageScale.id,
    }),
  calculateMixedCrew: (vesselType: Option, wageScale: Option, crew: CrewLine[]) =>
    tell(paths.calculateMixedCrew, {
      vessel_type_id: vesselType.id,
      wage_scale_standard_id: wageScale.id,
      crews: crew.map(({ nationality, rank, quantity }) => ({
        nationality: nationality.value,
        rank_id: rank.id,
        quantity,
      })),
    }),
}
