import type { QuotationForm } from '../quotation/edit/assembly'
import type { GroupForms, QuotationSums, QuotationWriting } from './Trade'

/** Ties what adds up a quotation to the groups of its form that show or change it. */
export const writing =
  <Sums extends QuotationSums>(start: (form: QuotationForm) => Sums, groups: GroupForms<Sums>) =>
  (form: QuotationForm): QuotationWriting => {
    const sums = start(form)
    const forms = new Map(Object.entries(groups))
    return {
      sums,
      groups: [...forms.keys()],
      draw(props) {
        const Form = forms.get(props.group.group)
        return Form && <Form {...props} sums={sums} />
      },
    }
  }
