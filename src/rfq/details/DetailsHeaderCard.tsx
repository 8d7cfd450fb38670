/*
 * Heads the page of a request or a quotation, depending on who reads it. A reader on the other
 * side gets a card of the company with its stars, the request number and the closing time. Buyers
 * at their own request get its number and the time, and a quotation read from any other side gets
 * no head at all.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { formatAtLocal } from '@/common/dates'
import { Stars } from '@/components/display/Stars'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { DetailHeader } from '@/core/api/rfq'
import { RoleType } from '@/core/roles/roles'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { PartyCard } from '@/kit/record/PartyCard'
import type { Trade } from '../trade/Trade'
import { type TradeWords, wordsOf } from '../trade/words'

export interface DetailsHeaderCardProps {
  /** The page that it heads. */
  platform: 'RFQ' | 'Quotation'
  trade: Trade
  side?: string | null
  info?: Partial<DetailHeader>
}

/**
 * Without a closing time it gives an empty string, which the card tests to leave the row out. The
 * date, the word "at" and the time go into the phrase in this order; for a request, the words for
 * the closing date come before them.
 */
function closing(platform: DetailsHeaderCardProps['platform'], words: TradeWords, closeTime?: string) {
  if (!closeTime) return ''
  const time = [formatAtLocal(closeTime, 'MMM DD'), translate('at'), formatAtLocal(closeTime, 'hh:mm a')]
  if (platform === 'Quotation') return phrase(translate('Quotation_close_date'), ...time)
  const line = phrase(translate(words.closing), translate('close_date'), ...time)
  return words.closingNote ? line + translate(words.closingNote) : line
}

/** Who is on the other side; for buyers at their own request, its number. And until when it is open. */
export const DetailsHeaderCard = observer(function DetailsHeaderCard({
  platform,
  trade,
  side,
  info = {},
}: DetailsHeaderCardProps) {
  // The defaults step in for `undefined` but not for `null`. A company without a rating shows 4.5
  // stars.
  const { companyName, companyImage, rfqNo = '', closeTime, reviewRating = 4.5 } = info
  // Sellers read a buyer's request and buyers a seller's quotation, so the side to compare with
  // changes with the page. A missing `side` matches neither.
  const isForPartner = side === (platform === 'RFQ' ? RoleType.Seller : RoleType.Buyer)
  // At their own request, buyers read the same words in all lines.
  const words = wordsOf(isForPartner ? trade : {})
  const time = closing(platform, words, closeTime)
  if (isForPartner) {
    const under = (
      <>
        <Stars value={reviewRating} size={14} />
        <Text style={textSmallGrey}>{phrase(translate(words.requestNo), rfqNo)}</Text>
        {time ? <Text style={textSmallGrey}>{time}</Text> : null}
      </>
    )
    return <PartyCard logo={companyImage} name={companyName} under={under} />
  }
  // Whoever isn't a buyer at a quotation ends here, for instance a seller at their own.
  if (platform === 'Quotation') return null
  return (
    <Section padded>
      <View style={styles.request}>
        <Text selectable style={styles.number}>{`${translate('lang_rfqID')} ${rfqNo}`}</Text>
        <Text style={textSmallGrey}>{time}</Text>
      </View>
    </Section>
  )
})

const styles = StyleSheet.create({
  request: { alignItems: 'center', gap: AppDimens.space_4 },
  number: { ...textMiddleBlack, fontWeight: AppDimens.weight_600 },
})
