import { isPlainRecord } from '@/common/emptiness'

type Fields = Record<string, unknown>

/** Names that links still use, of screens that others do the work of. Every `routes.ts` has its own. */
export const secondNames = new Map<string, (given: Fields) => readonly [name: string, params?: object]>()

/** The route that a name stands for, with its parameters. */
export const routeOf = <Params extends object | undefined>(name: string, params: Params) =>
  secondNames.get(name)?.({ ...params }) ?? ([name, params] as const)

/** Of links that bring the record as a list has it, in `item`. */
export const itemOf = <Params>({ item, ...given }: Fields) =>
  ({ ...(isPlainRecord(item) && item), ...given }) as unknown as Params
