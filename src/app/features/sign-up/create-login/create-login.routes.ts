import { Routes } from '@angular/router';

/** The pages under /identity-management, on which a person who joins makes their login. */
export const createLoginRoutes: Routes = [];
