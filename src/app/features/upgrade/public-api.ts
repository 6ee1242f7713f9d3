export { appStoreButtonClickHandler } from './app-store';
export { CompatibilityBlockLevel, SignOnType } from './compatibility';
export { ForceUpgradeService } from './force-upgrade.service';
export { UpgradePromptsService } from './upgrade-prompts.service';
