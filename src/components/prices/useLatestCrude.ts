import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import { MarketDataApi } from '@/core/api/MarketDataApi'

const INTERVAL = 5000

/** The latest prices of crude oil, which are asked for again and again while they are in sight. */
export function useLatestCrude(isShown = true) {
  const [latest] = useState(() => new Loaded(MarketDataApi.getLatestWTIBreant))
  const isInSight = useIsFocused() && isShown
  useEffect(() => {
    if (!isInSight) return
    // A slow answer is waited for: the next question would drop it.
    const ask = () => {
      if (latest.status !== 'loading') void latest.load()
    }
    ask()
    const timer = setInterval(ask, INTERVAL)
    return () => clearInterval(timer)
  }, [latest, isInSight])
  return latest
}
