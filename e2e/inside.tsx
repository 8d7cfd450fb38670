import { type ReactElement, StrictMode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { routes } from '@/app/routes'
import { samples as chat } from '@/chat/conversation/gallery'
import { ChatGroupStore } from '@/chat/groups/ChatGroupStore'
import { DocumentsStore } from '@/common/files/DocumentsStore'
import { samples as buttons } from '@/components/buttons/gallery'
import { samples as charts } from '@/components/charts/gallery'
import { samples as display } from '@/components/display/gallery'
import { samples as feedback } from '@/components/feedback/gallery'
import { samples as forms } from '@/components/forms/gallery'
import { samples as header } from '@/components/header/gallery'
import { samples as inputs } from '@/components/inputs/gallery'
import { samples as lists } from '@/components/lists/gallery'
import { AppColors } from '@/components/look/AppColors'
import { samples as media } from '@/components/media/gallery'
import { samples as overlay } from '@/components/overlay/gallery'
import { overlays } from '@/components/overlay/overlays'
import { samples as page } from '@/components/page/gallery'
import { samples as select } from '@/components/select/gallery'
import { samples as updates } from '@/components/updates/gallery'
import { setLanguage } from '@/core/language/language'
import type { RouteName } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { samples as dealBuild } from '@/rfq/build/gallery'
import { samples as dealClosing } from '@/rfq/closing/gallery'
import { samples as dealFiles } from '@/rfq/files/gallery'
import { samples as dealForm } from '@/rfq/form/gallery'
import { samples as dealLists } from '@/rfq/lists/gallery'
import { samples as dealPage } from '@/rfq/page/gallery'
import { samples as dealPrices } from '@/rfq/prices/gallery'
import { samples as dealRecord } from '@/rfq/record/gallery'
import { TimelineUploads } from '@/rfq/timeline/TimelineUploads'
import { samples as fleet } from '@/vessels/fleet/gallery'

const samples: Record<string, () => ReactElement> = {
  ...buttons,
  ...charts,
  ...chat,
  ...dealBuild,
  ...dealClosing,
  ...dealFiles,
  ...dealForm,
  ...dealLists,
  ...dealPage,
  ...dealPrices,
  ...dealRecord,
  ...display,
  ...feedback,
  ...fleet,
  ...forms,
  ...header,
  ...inputs,
  ...lists,
  ...media,
  ...overlay,
  ...page,
  ...select,
  ...updates,
}

/** Parameters that cannot come from outside the page. */
const made: Record<string, () => object> = {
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

/** What the browser tests reach from outside: any route, and every shared component in its states. */
const inside = {
  routes: Object.keys(routes),
  navigate: (name: string, params = made[name]?.()) => NavigationService.openByName(name, params),
  push: (name: string) => NavigationService.push(name as RouteName),
  setLanguage,
  translate,
  goHome: NavigationService.popToTop,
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
