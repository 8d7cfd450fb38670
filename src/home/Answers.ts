import { type LoadPage, Pages, type PagesOptions } from '@/components/lists/Pages'

/**
 * Lists beside each other that all answer one question, such as a keyword. Each is asked when it shows, and again once
 * the question has changed.
 */
export class Answers<Key, Row> {
  private readonly lists = new Map<Key, Pages<Row>>()
  private readonly asked = new Map<Key, string>()

  constructor(
    private readonly question: () => string,
    private readonly load: (key: Key, at: Parameters<LoadPage<Row>>[0]) => ReturnType<LoadPage<Row>>,
    private readonly options?: PagesOptions<Row>,
  ) {}

  of(key: Key) {
    const known = this.lists.get(key)
    if (known) return known
    const made = new Pages<Row>((at) => this.load(key, at), this.options)
    this.lists.set(key, made)
    return made
  }

  show(key: Key) {
    if (this.asked.get(key) !== this.question() || this.of(key).status === 'failed') this.reload(key)
  }

  reload(key: Key) {
    this.asked.set(key, this.question())
    void this.of(key).restart()
  }
}
