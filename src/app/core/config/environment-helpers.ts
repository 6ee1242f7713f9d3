/*
 * Compares environment and instance names by exact, case-sensitive match; the parameters are plain
 * strings, so an unknown name gives false, not a compile error.
 */
import { EnvironmentName, InstanceName } from './environment-config';

export const environmentHelpers = {
  isProductionEnvironment: (name: string): boolean => name === EnvironmentName.production,
  isStaffEnvironment: (name: string): boolean => name === EnvironmentName.staff,
  isProductionOrStaffEnvironment: (name: string): boolean =>
    name === EnvironmentName.production || name === EnvironmentName.staff,
  isBetaInstance: (instance: string): boolean => instance === InstanceName.beta,
};
