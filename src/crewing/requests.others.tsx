import { fireEvent, screen } from '@testing-library/react-native'
import { othersAct } from '../../tests/otherSide'
import { requestsOf, typeAll } from '../../tests/otherSide/requests'

const turnTo = async (name: string) => {
  const [tab] = screen.queryAllByRole('tab', { name })
  if (tab) await fireEvent.press(tab)
}

othersAct(
  requestsOf({
    line: 'CW',
    subCategory: 'CWMAN',
    confirm: 'Confirm Service',
    editable: 'Remarks',
    turnToEnd: () => turnTo('Summary'),
    async writePrices() {
      await turnTo('Crew Wages')
      await typeAll(/^(Monthly Crew Wage|Manning Fee)/, '1500')
    },
  }),
)
