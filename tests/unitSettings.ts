import { generateKeyPairSync } from 'node:crypto'
import { vi } from 'vitest'

// Messages load the control kit on first use, which may be after the test that caused one has ended.
vi.mock('@/core/kit', () => ({
  showDialog: vi.fn(async () => undefined),
  closeDialog: vi.fn(),
}))

// Every unit test runs as a deployment whose servers stand apart.
const { publicKey, privateKey } = generateKeyPairSync('rsa', {
  modulusLength: 1024,
  publicKeyEncoding: { type: 'spki', format: 'der' },
  privateKeyEncoding: { type: 'pkcs8', format: 'der' },
})

window.appSettings = {
  appVersion: '3.2.1',
  appVersionName: 'V3.2.1',
  mainBase: 'https://main.test',
  friendBase: 'https://friend.test',
  usageReportBase: 'https://usage.test',
  gatewayAddress: 'https://gateway.test/getGatewayAddress',
  signingKey: '0123456789abcdef',
  ivKey: 'fedcba9876543210',
  rsaPublicKey: publicKey.toString('base64'),
  rsaPrivateKey: privateKey.toString('base64'),
  oauthClientId: 'app',
  oauthClientSecret: 'secret',
  usageReportKey: 'usage-key',
  sharePageBase: 'https://share.test',
}
