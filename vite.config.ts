import { defineConfig } from 'vite';
import { reactNativeWeb } from './tools/reactNativeWeb';

export default defineConfig({
  plugins: [reactNativeWeb()],
  server: { port: Number(process.env.PORT ?? 5173), strictPort: true },
  build: { outDir: 'dist/web', target: 'es2022', chunkSizeWarningLimit: 900 },
});
