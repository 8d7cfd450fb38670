import {
  createNavigatorFactory,
  NavigationContainer,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { base64Encode } from '@/common/base64'
import { alerts } from '@/core/feedback/alerts'
import { appDomainPrefix } from '@/core/settings/ApiEndpoints'
import { NavigationService } from './NavigationService'
import { URLRoutePath, URLRouter } from './URLRouter'

function Routes({ children }: { children: React.ReactNode }) {
  const { NavigationContent } = useNavigationBuilder(StackRouter, { children })
  return <NavigationContent>{null}</NavigationContent>
}
const { Navigator, Screen } = createNavigatorFactory(Routes)()

const open = (link: string) => act(() => URLRouter.routeWithURL(link))
const top = () => {
  const route = NavigationService.getCurrentRoute()
  return [route?.routeName, route?.params]
}

beforeEach(async () => {
  await render(
    <NavigationContainer ref={(root) => NavigationService.setNavigator(root)}>
      <Navigator>
        {['Home', 'ShipSupplyFilterScreen', 'webDetails', 'ComingSoonScreen'].map((name) => (
          <Screen key={name} name={name}>
            {() => null}
          </Screen>
        ))}
      </Navigator>
    </NavigationContainer>,
  )
})

const params = { navTitle: '船舶供应 & Co', index: 2 }
const link = URLRouter.getRnURLParams('ShipSupplyFilterScreen', params)

test.each([
  ['a link with parameters', link, 'ShipSupplyFilterScreen', params],
  [
    'the web-style form',
    link.replace(URLRoutePath.prefix, appDomainPrefix),
    'ShipSupplyFilterScreen',
    params,
  ],
  [
    'an id that is no text',
    `rozuve://appredirect/webDetails?params=${base64Encode('{"id":1929527987514899847}')}`,
    'webDetails',
    { id: '1929527987514899847' },
  ],
  ['unreadable parameters', 'rozuve://appredirect/webDetails?params=%%%', 'webDetails', {}],
  ['a web address', 'https://sea.example/?a=1', 'webDetails', { url: 'https://sea.example/?a=1', title: '' }],
  [
    'a link that came by mail',
    'rozuve://appredirect/ShipSupplyFilterScreen?params=eyJpZCI6IjcifQ%3D%3D&utm_source=mail#top',
    'ShipSupplyFilterScreen',
    { id: '7' },
  ],
  [
    'one without parameters',
    'rozuve://appredirect/ShipSupplyFilterScreen?utm_source=mail',
    'ShipSupplyFilterScreen',
    {},
  ],
  ['an unknown route', 'rozuve://appredirect/NoSuchScreen', 'ComingSoonScreen', undefined],
  ['another scheme', 'javascript:alert(1)', 'Home', undefined],
])('%s', async (_, address, routeName, expected) => {
  await open(address)
  expect(top()).toEqual([routeName, expected])
})

test('a link takes the place of an open route, and goes back', async () => {
  await open('https://sea.example')
  await act(() => URLRouter.routeWithReplace(link, NavigationService.getCurrentRoute()?.key ?? ''))
  expect(top()).toEqual(['ShipSupplyFilterScreen', params])
  await open('rozuve://appredirect/PagePop')
  expect(top()[0]).toBe('Home')
})

test('a number is dialled only after an alert', async () => {
  await open(URLRouter.getRnURLParams('DialPhone', { phoneNumber: 6561234567 }))
  expect(alerts.open.at(-1)?.title).toBe('6561234567？')
})
