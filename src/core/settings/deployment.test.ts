test('a build may name single addresses; the others lie on its server', () => {
  Object.assign(process.env, {
    EXPO_PUBLIC_ENV: 'pro',
    EXPO_PUBLIC_SERVER: 'https://one.example',
    EXPO_PUBLIC_MALL_URL: 'https://mall.example:8443/v2/',
    EXPO_PUBLIC_IP_LOOKUP_URL: 'https://others.example/ip',
  })
  jest.isolateModules(() => {
    const { BASE_URL, MALL_URL, IP_LOOKUP_URL, OPERATOR_HOSTS } = require('./ApiEndpoints')
    expect(BASE_URL).toBe('https://one.example/api/')
    expect(MALL_URL).toBe('https://mall.example:8443/v2/')
    expect(IP_LOOKUP_URL).toBe('https://others.example/ip')
    expect(OPERATOR_HOSTS).toEqual(expect.arrayContaining(['one.example', 'mall.example:8443']))
    expect(OPERATOR_HOSTS).not.toContain('others.example')
  })
})
