export { AppVersionComponent } from './landing/app-version.component';
export { LandingBrandComponent } from './landing/landing-brand.component';
export { WelcomeArtComponent } from './landing/welcome-art.component';
