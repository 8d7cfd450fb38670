/** Base64 of UTF-8 text, so that Chinese survives; reads the URL alphabet of web tokens too. */
export const base64Encode = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)))

export const base64Decode = (text?: string | null) =>
  new TextDecoder().decode(
    Uint8Array.from(atob((text ?? '').replace(/-/g, '+').replace(/_/g, '/')), (character) =>
      character.charCodeAt(0),
    ),
  )
