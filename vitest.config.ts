import { load } from '@expo/env';
import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';

load(__dirname, { silent: true });

const folder = (name: string) => resolve(__dirname, name);

// Unit tests run the browser twins of the platform files.
export default defineConfig({
  // Vite reads pictures by import only; the app's table of them uses require.
  plugins: [
    {
      name: 'pictures',
      enforce: 'pre',
      transform: code => code.replace(/require\((['"]@assets\/[^'"]+['"])\)/g, '$1'),
    },
  ],
  define: { __DEV__: true, 'process.env.EXPO_OS': '"web"' },
  resolve: {
    alias: {
      '@assets': folder('assets'),
      '@': folder('src'),
      '@react-native-async-storage/async-storage': folder('src/testing/deviceStorage.ts'),
      'react-native': 'react-native-web',
      'react-native-safe-area-context': folder('node_modules/react-native-safe-area-context/lib/module/index.js'),
    },
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
  },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'sandbox/**/*.test.ts'],
    environment: 'node',
    // On a busy machine it takes a while to load the modules that a test imports anew.
    testTimeout: 30_000,
    // Packages that import React Native must get its browser version, too.
    server: { deps: { inline: ['react-native-safe-area-context', /@react-navigation/] } },
  },
});
