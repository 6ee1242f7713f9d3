/*
 * Packages the built web app for Capacitor; the splash screen stays until code hides it.
 */
import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'au.moravel.app',
  appName: 'Moravel',
  webDir: 'dist/app/browser',
  plugins: { SplashScreen: { launchAutoHide: false }, SystemBars: { insetsHandling: 'css' } },
};

export default config;
