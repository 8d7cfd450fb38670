import { comparer } from 'mobx'
import { pairUpBy } from '@/common/pairUp'

interface TypedLine {
  /** Typed here: it stays when its record comes again. */
  isTyped?: boolean
}

interface Kind<Line> {
  isCalled(line: Line, own: Line): boolean
  isWorth(line: Line, own: Line): boolean
  /** The line of the record that it was made from. */
  cameAs(line: Line): unknown
  /** Makes `own` what has come, but for what was typed. In place: a copy would take the cursor away. */
  follow(line: Line, own: Line): Line
}

/**
 * Priced lines, when their record comes again: what was typed stays, and all else is as it is `now`. Several may have one
 * name, and servers leave out those without an amount.
 */
export function typedAgain<Line extends TypedLine>(
  now: readonly Line[],
  form: readonly Line[],
  { isCalled, isWorth, cameAs, follow }: Kind<Line>,
) {
  const isSame = (line: Line, own: Line) => isCalled(line, own) && isWorth(line, own)
  const lines = pairUpBy(form, now, [
    // What nobody has typed comes back as it was, also after it was sent.
    (line, own) => !own.isTyped && isSame(line, own),
    // What was typed belongs to the line that it was made from, or as which it was sent.
    (line, own) => comparer.structural(cameAs(line), cameAs(own)),
    isSame,
    isCalled,
  ])
  const rows = form.flatMap((own, place) => {
    const line = lines[place]
    return line ? follow(line, own) : own.isTyped ? own : []
  })
  return [...rows, ...now.filter((line) => !lines.includes(line))]
}
