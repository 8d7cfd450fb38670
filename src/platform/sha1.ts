const BLOCK = 64
const turned = (word: number, bits: number) => (word << bits) | (word >>> (32 - bits))

/** Each mixes three words of the state, in twenty rounds, with a constant. */
const ROUNDS: [mix: (b: number, c: number, d: number) => number, constant: number][] = [
  [(b, c, d) => (b & c) | (~b & d), 0x5a827999],
  [(b, c, d) => b ^ c ^ d, 0x6ed9eba1],
  [(b, c, d) => (b & c) | (b & d) | (c & d), 0x8f1bbcdc],
  [(b, c, d) => b ^ c ^ d, 0xca62c1d6],
]

/** For where the platform has none of its own. */
export function sha1(message: Uint8Array) {
  const padded = new Uint8Array((Math.floor((message.length + 8) / BLOCK) + 1) * BLOCK)
  padded.set(message)
  padded[message.length] = 0x80
  const input = new DataView(padded.buffer)
  input.setUint32(padded.length - 8, Math.floor(message.length / 2 ** 29))
  input.setUint32(padded.length - 4, message.length * 8)

  const state = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0]
  for (let block = 0; block < padded.length; block += BLOCK) {
    const words = Array.from({ length: 16 }, (_, word) => input.getInt32(block + word * 4))
    const at = (place: number) => words[place] ?? 0
    for (let word = 16; word < 80; word++)
      words.push(turned(at(word - 3) ^ at(word - 8) ^ at(word - 14) ^ at(word - 16), 1))
    let [a = 0, b = 0, c = 0, d = 0, e = 0] = state
    ROUNDS.forEach(([mix, constant], round) => {
      for (const word of words.slice(round * 20, round * 20 + 20))
        [a, b, c, d, e] = [(turned(a, 5) + mix(b, c, d) + e + constant + word) | 0, a, turned(b, 30), c, d]
    })
    for (const [place, word] of [a, b, c, d, e].entries()) state[place] = ((state[place] ?? 0) + word) | 0
  }
  const hash = new DataView(new ArrayBuffer(20))
  for (const [place, word] of state.entries()) hash.setInt32(place * 4, word)
  return hash.buffer
}
