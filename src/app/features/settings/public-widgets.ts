export { CallUsButtonComponent } from './help/call-us-button.component';
export { DialogCallUsComponent } from './help/dialog-call-us.component';
export { CallUsService } from './help/call-us.service';
export { ChatWithUsComponent } from './help/chat-with-us.component';
export { OfferCallEffects } from './help/offer-call.effects';
export { PasskeyCreationService } from './security/passkey-creation.service';
