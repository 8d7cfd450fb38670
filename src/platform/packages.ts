/** Only Android lets an application install its own new releases. */
export const packages = {
  isHere: async (_md5: string) => false,
  async download(_link: string, _md5: string, _options: object) {},
  async install(_md5: string) {},
}
