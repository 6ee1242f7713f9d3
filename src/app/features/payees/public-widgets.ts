export { LinkPayIdComponent } from './pay-id/link-pay-id.component';
