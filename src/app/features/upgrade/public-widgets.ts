export { CompatibilityBlockLevel, SignOnType } from './compatibility';
export { ForceUpgradeService } from './force-upgrade.service';
