export { setupDragToTransfer } from './drag-to-transfer/drag-to-transfer';
