const DAY = 86_400_000

/** Wind in knots and the degrees from which it blows, and the temperature in degrees Celsius: a little like the season. */
export function weatherAt(lon: number, lat: number, time: number) {
  const days = time / DAY
  const season = Math.cos(((days - 200) / 365.25) * 2 * Math.PI) * Math.sign(lat)
  const gusts = Math.sin(lon / 7 + days) + Math.cos(lat / 5 - days / 2)
  return {
    speed: Math.round(12 + Math.abs(lat) / 6 + gusts * 4),
    temp: Math.round(29 - Math.abs(lat) * 0.42 + season * Math.min(Math.abs(lat) / 5, 9)),
    direction: Math.round((240 + lon / 2 + gusts * 40 + 720) % 360),
  }
}
