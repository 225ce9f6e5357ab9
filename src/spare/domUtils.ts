/** Tests on an element that may be missing. */
export const domUtils = {
  hasClass: (element: Element | null | undefined, name: string) => !!element?.getAttribute('class')?.split(' ').includes(name),
  hasStyle: (element: Element | null | undefined, text: string) => !!element?.getAttribute('style')?.includes(text),
}
