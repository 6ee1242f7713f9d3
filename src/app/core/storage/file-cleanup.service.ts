import { inject, Service } from '@angular/core';
import { AppLogger } from '../config/app-logger.service';
import { AppMetadataService } from '../config/app-metadata.service';
import { FeatureFlagService } from '../flags/feature-flag.service';

/** Removes files that earlier versions or outside SDKs left on iPhones. */
@Service()
export class FileCleanupService {
  private readonly appMetadataService = inject(AppMetadataService);
  private readonly featureFlagService = inject(FeatureFlagService);
  private readonly appLogger = inject(AppLogger);

  async initialize(): Promise<void> {
    if (!this.appMetadataService.metadata.isIosNative) {
      return;
    }
    const leftovers = this.featureFlagService.getFeatureFlagJsonValue<{
      files?: unknown;
      folders?: unknown;
    }>('fileCleanup', { files: ['pingonev3.log', 'pingonev3.old'] });
    const files = pathsIn(leftovers?.files);
    const folders = pathsIn(leftovers?.folders);
    if (files.length + folders.length === 0) {
      return;
    }
    const { Directory, Filesystem } = await import('@capacitor/filesystem');
    const directory = Directory.Documents;
    const results = await Promise.allSettled([
      ...files.map((path) => Filesystem.deleteFile({ path, directory })),
      ...folders.map((path) => Filesystem.rmdir({ path, directory, recursive: true })),
    ]);
    // Most phones have none of these files: that is what a failure means.
    const removed = results.filter(({ status }) => status === 'fulfilled').length;
    this.appLogger.debug(`Removed ${removed} files and folders`);
  }
}

/** Paths below the app's own documents: the list comes from the back end. */
function pathsIn(list: unknown): string[] {
  return Array.isArray(list)
    ? list.filter((path) => typeof path === 'string' && /[^./]/.test(path) && !path.includes('..'))
    : [];
}
