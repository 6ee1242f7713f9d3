import { InjectionToken } from '@angular/core';

export interface DesignSystemConfig {
  /** Folder of the vector animations, without a slash at its end. */
  lottieAnimationPath: string;
}

export const DESIGN_SYSTEM_CONFIG = new InjectionToken<DesignSystemConfig>('design system', {
  providedIn: 'root',
  factory: () => ({ lottieAnimationPath: '/assets/lottie-files' }),
});
