export { AppVersionComponent } from './landing/app-version.component';
export { arrival } from './landing/arrival';
export { LandingBrandComponent } from './landing/landing-brand.component';
export { WelcomeArtComponent } from './landing/welcome-art.component';
