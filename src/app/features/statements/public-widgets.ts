export { OpenStatementsService } from './open-statements.service';
export { statementRetrievalErrorDialog } from './statement-dialog';
