// A QR code of up to 78 bytes: version 4 with the weakest correction and the chessboard mask.

const size = 33
const range = (length: number) => Array.from({ length }, (_, index) => index)

/** Multiplies in the field of 256 elements that the correction counts in. */
function times(a: number, b: number) {
  let product = 0
  for (; b; b >>= 1, a = a << 1 ^ (a & 128 && 0x11D)) {
    if (b & 1)
      product ^= a
  }
  return product
}

/** The correcting bytes: what remains when the data is divided by a product of 20 factors. */
function correction(data: number[]) {
  let factors = [1]
  for (let nr = 0, root = 1; nr < 20; nr++, root = times(root, 2))
    factors = [...factors, 0].map((value, at) => value ^ times(factors[at - 1] ?? 0, root))
  const rest = [...data, ...Array<number>(20).fill(0)]
  data.forEach((_, at) => {
    const lead = rest[at]
    factors.forEach((value, nr) => { rest[at + nr] ^= times(value, lead) })
  })
  return rest.slice(-20)
}

const distance = (x: number, y: number, toX: number, toY: number) => Math.max(Math.abs(x - toX), Math.abs(y - toY))
const format = '111011111000100'

/** The squares that are the same in every code: corners, rulers, and the notes on how to read it. */
function fixed(x: number, y: number): boolean | undefined {
  const corner = Math.min(distance(x, y, 3, 3), distance(x, y, size - 4, 3), distance(x, y, 3, size - 4))
  if (corner <= 4)
    return corner !== 2 && corner !== 4
  const small = distance(x, y, 26, 26)
  if (small <= 2)
    return small !== 1
  if (x === 6 || y === 6)
    return (x + y) % 2 === 0
  if (x === 8 && (y < 9 || y >= size - 8))
    return y === size - 8 || format[y < 6 ? 14 - y : y < 9 ? 15 - y : size - 1 - y] === '1'
  if (y === 8 && (x < 9 || x >= size - 8))
    return format[x < 6 ? x : x < 9 ? x - 1 : x - size + 15] === '1'
}

/** The code as a picture that an `img` can show. */
export function qrCode(text: string) {
  const hex = Buffer.from(text).toString('hex')
  const length = (hex.length / 2).toString(16).padStart(2, '0')
  const data = [...Buffer.from(`4${length}${hex}0`.padEnd(160, 'ec11'), 'hex')]
  const bits = [...data, ...correction(data)].map(byte => byte.toString(2).padStart(8, '0')).join('')

  // The bits run up and down in double columns, from the right, past what is fixed.
  const columns = range(size).filter(x => x !== 6).reverse()
  const path = range(columns.length / 2).flatMap(pair => range(size).flatMap(step =>
    columns.slice(2 * pair, 2 * pair + 2).map(x => [x, pair % 2 ? step : size - 1 - step])))
  const dark = range(size).flatMap(y => range(size).filter(x => fixed(x, y)).map(x => [x, y]))
  path.filter(([x, y]) => fixed(x, y) === undefined).forEach(([x, y], nr) => {
    if ((bits[nr] === '1') !== ((x + y) % 2 === 0))
      dark.push([x, y])
  })

  const squares = dark.map(([x, y]) => `M${x},${y}h1v1h-1z`).join('')
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-3 -3 39 39" width="390" height="390" shape-rendering="crispEdges"><path fill="#fff" d="M-3-3h39v39H-3z"/><path d="${squares}"/></svg>`
  return `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`
}
