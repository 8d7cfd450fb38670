interface PhoneFile {
  uri: string
  name: string
  type: string
}

const ServerFormData = globalThis.FormData

/** A phone puts only the addresses of files into a form. */
class PhoneFormData {
  parts: [name: string, value: string | PhoneFile][] = []

  // By this the HTTP client knows a form.
  get [Symbol.toStringTag]() {
    return 'FormData'
  }

  append(name: string, value: string | PhoneFile) {
    this.parts.push([name, value])
  }
}

Object.assign(globalThis, { FormData: PhoneFormData })

async function bytesOf({ uri }: PhoneFile) {
  const { File } = await import('expo-file-system')
  return new File(uri).bytes()
}

/** The phone reads the files as it sends: here is what arrives. */
export async function readFiles(data: object) {
  if ('uri' in data) return { body: (await bytesOf(data as PhoneFile)).buffer as ArrayBuffer, headers: {} }
  if (!(data instanceof PhoneFormData)) return undefined
  const form = new ServerFormData()
  for (const [name, value] of data.parts) {
    if (typeof value === 'string') form.append(name, value)
    else form.append(name, new Blob([await bytesOf(value)], { type: value.type }), value.name)
  }
  const message = new Response(form)
  const headers = { 'Content-Type': message.headers.get('content-type') ?? '' }
  return { body: await message.arrayBuffer(), headers }
}
