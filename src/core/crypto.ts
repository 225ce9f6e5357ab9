export const apiCrypto = {
  ready: async () => true,
  getUUID: () => crypto.randomUUID().replace(/-/g, ''),
  sign: (_text: string) => '',
  EncryptUrl: (url: string) => url,
}
export const rsaCrypto = {
  encrypt: (text: string): string | undefined => text,
  decrypt: (text: string) => text,
}
