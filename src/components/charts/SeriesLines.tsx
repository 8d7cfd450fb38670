import { memo } from 'react'
import { StyleSheet } from 'react-native'
import Svg, { Circle, G, Path } from 'react-native-svg'
import type { Point } from './days'

export interface Line {
  key: string
  color: string
  /** The points between two gaps. */
  pieces: readonly (readonly Point[])[]
}

interface SeriesLinesProps {
  lines: readonly Line[]
  /** Of the plot. */
  width: number
  height: number
}

/** A line along the edge of the plot is drawn in its full width. */
const EDGE = 4

const pathOf = (points: readonly Point[]) =>
  `M${points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}`

/** The lines of a chart; of a single point, a dot. It loads with the first chart. */
export default memo(function SeriesLines({ lines, width, height }: SeriesLinesProps) {
  return (
    <Svg width={width + 2 * EDGE} height={height + 2 * EDGE} style={styles.picture}>
      <G x={EDGE} y={EDGE}>
        {lines.flatMap(({ key, color, pieces }) =>
          pieces.map((points) => {
            const [first] = points
            if (!first) return null
            const id = `${key} ${first.x}`
            return points.length === 1 ? (
              <Circle key={id} cx={first.x} cy={first.y} r={2.5} fill={color} />
            ) : (
              <Path
                key={id}
                d={pathOf(points)}
                stroke={color}
                strokeWidth={1.5}
                strokeLinejoin="round"
                fill="none"
              />
            )
          }),
        )}
      </G>
    </Svg>
  )
})

const styles = StyleSheet.create({
  picture: { position: 'absolute', top: -EDGE, left: -EDGE },
})
