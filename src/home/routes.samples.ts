/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  FilterScreenNew: { id: 6 },
  /** Ships for sale. */
  HomeListScreenNew: { id: 14 },
  newsDetail: {
    title: 'Market',
    data: {
      id: '1',
      subject: 'Capesize rates firm on iron ore demand',
      content: 'Charterers took eleven vessels for December loading.',
      createdDate: '2026-06-01T08:00:00',
    },
  },
}
