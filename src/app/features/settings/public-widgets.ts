export { CallUsButtonComponent } from './help/call-us-button.component';
export { DialogCallUsComponent } from './help/dialog-call-us.component';
export { CallUsService } from './help/call-us.service';
