export { CallUsService } from './help/call-us.service';
