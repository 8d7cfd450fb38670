import { type ReactElement, StrictMode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { routes } from '@/app/routes'
import { ChatGroupStore } from '@/chat/groups/ChatGroupStore'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { AppColors } from '@/components/look/AppColors'
import { overlays } from '@/components/overlay/overlays'
import { SelectionListStore } from '@/components/select/SelectionList'
import { setLanguage } from '@/core/language/language'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { translate } from '@/i18n/translate'
import { TimelineUploads } from '@/rfq/timeline/TimelineUploads'

declare const require: {
  context(folder: string, isDeep: boolean, name: RegExp): { keys(): string[]; (file: string): object }
}

const galleries = require.context('../src', true, /\/gallery\.tsx$/)
const samples: Record<string, () => ReactElement> = Object.assign(
  {},
  ...galleries.keys().map((file) => (galleries(file) as { samples: object }).samples),
)

/** The tables of screens, by the folder of `src/` that has them. */
const tables = require.context('../src', true, /\/routes\.ts$/)
const screensIn: Record<string, string[]> = {}
for (const file of tables.keys()) {
  const folder = file.split('/')[1] ?? ''
  const names = Object.values(tables(file)).flatMap((table) => Object.keys(table))
  screensIn[folder] = [...(screensIn[folder] ?? []), ...names]
}
const ofFolders = Object.entries(screensIn).flatMap(([folder, names]) => (folder === 'app' ? [] : names))
screensIn.app = Object.keys(routes).filter((name) => !ofFolders.includes(name))

/** A list of ports to choose from. */
function selection() {
  SelectionListStore.setDataSource(['Busan', 'Rotterdam', 'Singapore'].map((name) => ({ name })))
  return { title: 'Ports', textTag: 'name', searchable: true, onItemSelected() {} }
}

/** Parameters that cannot come from outside the page. */
const made: Record<string, () => object> = {
  SelectionList: selection,
  MySelectionList: selection,
  BunkerPortSelectList: () => ({ selectCallBack() {} }),
  attachmentManagement() {
    const files = new DocumentsStore()
    const note = { uri: 'note', name: 'Delivery note.pdf', type: 'application/pdf', size: 420_000 }
    files.documents = [{ ...note, remoteUri: 'note', isUploading: false }]
    // The entry is never posted, so the screen stays open.
    return { uploads: new TimelineUploads(files, () => new Promise(() => {})) }
  },
  ChatGroupUpdateScreen: () => ({ chatGroupStore: new ChatGroupStore('') }),
}

/** What has failed in the application, also where a page bears it: a screen that broke, a reply that it could not read. */
const faults: string[] = []
const report = UsageReporter.onScriptError.bind(UsageReporter)
UsageReporter.onScriptError = (error, isFatal) => {
  faults.push(String((error as Error)?.stack ?? error))
  report(error, isFatal)
}

/** What the browser tests reach from outside: any route, and every shared component in its states. */
const inside = {
  faults,
  routes: Object.keys(routes),
  screensIn,
  navigate: (name: string, params = made[name]?.()) => NavigationService.openByName(name, params),
  push: (name: string) => NavigationService.push(name as RouteName),
  setLanguage,
  translate,
  goHome: () => NavigationService.navigate('Home'),
  samples: Object.keys(samples),
  show(name: string) {
    const Sample = samples[name] as () => ReactElement
    return overlays.open(
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <StrictMode>
          <Sample />
        </StrictMode>
      </ScrollView>,
    )
  },
}

declare global {
  interface Window {
    inside: typeof inside
  }
}

window.inside = inside

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AppColors.background },
  content: { padding: 12, gap: 12 },
})
