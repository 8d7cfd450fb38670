import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { observer } from 'mobx-react-lite'
import { TermsAgreementCheckbox } from './TermsAgreementCheckbox'
import { TermsStore } from './TermsStore'

test('a form reminds each time, and leaving it takes the agreement back', async () => {
  const terms = new TermsStore()
  let leave = () => {}
  const navigation = {
    addListener(_event: 'focus' | 'blur', listener: () => void) {
      leave = listener
      return () => {}
    },
  }
  const Row = observer(() => (
    <TermsAgreementCheckbox navigation={navigation} visible={terms.visible} callBack={terms.setAgree} />
  ))
  const { unmount } = await render(<Row />)

  for (const _ of ['first', 'second']) {
    await act(async () => terms.setVisible(true))
    expect(screen.getByText('Please agree to the Terms and Conditions')).toBeTruthy()
    await fireEvent.press(screen.getByRole('checkbox'))
    expect(screen.queryByText('Please agree to the Terms and Conditions')).toBeNull()
    expect(terms.agree).toBe(true)
    await act(async () => leave())
    expect(screen.getByRole('checkbox', { checked: false })).toBeTruthy()
    expect(terms.agree).toBe(false)
  }

  await fireEvent.press(screen.getByRole('checkbox'))
  await unmount()
  await render(<Row />)
  expect(terms.agree).toBe(false)
})
