// What the PDF library takes for granted and Chrome 80 and Safari 13.1 don't have.

function add(target: object, name: string, value: unknown) {
  if (!(name in target))
    Object.defineProperty(target, name, { value, writable: true, configurable: true })
}

function at(this: ArrayLike<unknown>, index: number) {
  return this[index < 0 ? this.length + index : index]
}
for (const list of [Array, String, Object.getPrototypeOf(Uint8Array)])
  add(list.prototype, 'at', at)

add(Array.prototype, 'findLast', function (this: unknown[], test: (value: unknown) => unknown) {
  return [...this].reverse().find(test)
})
add(String.prototype, 'replaceAll', function (this: string, search: string | RegExp, by: any) {
  return typeof search === 'string' ? this.split(search).join(by) : this.replace(search, by)
})
add(Object, 'hasOwn', (record: object, key: PropertyKey) => Object.prototype.hasOwnProperty.call(record, key))
// Only pictures that several pages show are cloned; the pages may share them.
add(globalThis, 'structuredClone', (value: unknown) => value)

export {}
