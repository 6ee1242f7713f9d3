import { inject, Service } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Capacitor } from '@capacitor/core';
import { Directory, Filesystem } from '@capacitor/filesystem';
import { Actions, ofType } from '@ngrx/effects';
import { defer, from, Observable, throwError } from 'rxjs';
import { AppMetadataService } from '../core/config/app-metadata.service';
import { missingPackage } from '../core/model/app-constants';
import { DialogService } from '../core/overlays/dialog.service';
import { AuthActions } from '../core/store/auth.actions';

export type FileFormat = 'csv' | 'pdf';

export interface SavedFile {
  name: string;
  /** What `openFile` takes. */
  nativeURL: string;
}

/** In the phone's cache, where a document waits for the viewer: until the next one, or the log-out. */
const cacheFolders = ['searchTransactions', 'statements'] as const;
export type CacheFolder = (typeof cacheFolders)[number];

const contentTypes: Record<FileFormat, string> = { csv: 'text/csv', pdf: 'application/pdf' };
const maxErrorLength = 500;

/** Saves a document of the bank and shows it: in the phone's viewer, or in a browser as a download. */
@Service()
export class FileService {
  private readonly dialogService = inject(DialogService);
  private readonly appMetadataService = inject(AppMetadataService);

  private readonly isPhone = Capacitor.isNativePlatform();
  /** A browser has no folders: what was saved waits here for its download. */
  private readonly downloads = new Map<string, string>();
  private lastDownload = Promise.resolve();

  constructor() {
    inject(Actions)
      .pipe(ofType(AuthActions.logout), takeUntilDestroyed())
      .subscribe(() => void this.emptyCache());
  }

  /** An older app on a phone may lack them; a browser downloads by itself. */
  arePluginsInstalled(): boolean {
    return !this.isPhone || Capacitor.isPluginAvailable('Filesystem');
  }

  showMissingPackagesDialog(): void {
    void this.dialogService.show({
      type: 'error',
      message:
        'Update your app now to get the latest features, bug fixes and performance improvements.',
      buttons: [{ text: 'Close', role: 'cancel' }],
    });
  }

  /**
   * `data` is Base64. The directory holds the new file alone: earlier ones in it are deleted, so saves into
   * one directory must not overlap. Fails with a text.
   */
  saveFile(
    data: string,
    fileName: string,
    directoryName: CacheFolder,
    format: FileFormat,
    replace = false,
    cache = false,
  ): Observable<SavedFile> {
    if (!this.arePluginsInstalled()) {
      this.showMissingPackagesDialog();
      return throwError(() => errorText('arePluginsInstalled', missingPackage));
    }
    return defer(() =>
      this.isPhone
        ? from(
            this.createDirectoryAndSaveFile(
              data,
              fileName,
              directoryName,
              replace,
              this.getWriteDirectory(cache),
            ),
          )
        : [this.keepForDownload(data, fileName, format)],
    );
  }

  openFile(path: string, format: FileFormat): Observable<void> {
    return defer(() => (this.isPhone ? this.view(path) : this.download(path, format)));
  }

  /** Puts a file into a folder of the customer's own documents, beside those that are there. */
  async addToDocuments(
    data: string,
    fileName: string,
    folder: string,
    format: FileFormat,
  ): Promise<void> {
    if (this.isPhone) {
      const options = { path: `${folder}/${fileName}`, directory: Directory.Documents, data };
      await step('file.writeFile', fileName, () =>
        Filesystem.writeFile({ ...options, recursive: true }),
      );
    } else {
      const { nativeURL } = this.keepForDownload(data, fileName, format);
      // Browsers drop downloads that begin at the same moment.
      this.lastDownload = this.lastDownload
        .then(() => this.download(nativeURL, format))
        .then(pause);
      await this.lastDownload;
    }
  }

  /** Shows the customer's documents in the phone's own file browser, where it has one. */
  async openDocuments(folder: string): Promise<void> {
    const { isAndroidNative, isIosNative } = this.appMetadataService.metadata;
    const { AppLauncher } = await import('@capacitor/app-launcher');
    const canOpen = async (url: string) => (await AppLauncher.canOpenUrl({ url })).value;
    try {
      if (isIosNative) {
        const { uri } = await Filesystem.getUri({ path: '', directory: Directory.Documents });
        const url = uri.replace(/^file:\/\//, 'shareddocuments:///private');
        await AppLauncher.openUrl({ url: (await canOpen(url)) ? url : 'shareddocuments://' });
      } else if (isAndroidNative) {
        const documents = 'content://com.android.externalstorage.documents/root/documents/';
        const url = documents + encodeURIComponent(folder);
        if (await canOpen(url)) {
          await AppLauncher.openUrl({ url });
        }
      }
    } catch {
      // The files are there all the same.
    }
  }

  async createDirectoryAndSaveFile(
    data: string,
    fileName: string,
    directoryName: string,
    replace: boolean,
    directory: Directory,
  ): Promise<SavedFile> {
    await this.removeDirectory(directory, directoryName);
    await step('file.createDir', `${directory} ${directoryName}`, () =>
      Filesystem.mkdir({ path: directoryName, directory, recursive: true }),
    );
    const path = `${directoryName}/${fileName}`;
    const { uri } = await step('file.writeFile', `${directory} ${fileName}`, async () => {
      if (!replace && (await exists(path, directory))) {
        throw new Error('PATH_EXISTS_ERR');
      }
      return Filesystem.writeFile({ path, directory, data });
    });
    return { name: fileName, nativeURL: uri };
  }

  /** True also when there was nothing to remove. */
  async removeDirectory(directory: Directory, path: string): Promise<true> {
    if (await exists(path, directory)) {
      await step('file.removeRecursively', `${directory} ${path}`, () =>
        Filesystem.rmdir({ path, directory, recursive: true }),
      );
    }
    return true;
  }

  getWriteDirectory(cache: boolean): Directory {
    if (cache) {
      return Directory.Cache;
    }
    return this.appMetadataService.metadata.isIosNative ? Directory.Data : Directory.External;
  }

  private async emptyCache(): Promise<void> {
    if (this.isPhone) {
      // What can't be removed now is by the next document, or the next log-out.
      await Promise.allSettled(
        cacheFolders.map((folder) => this.removeDirectory(Directory.Cache, folder)),
      );
    }
  }

  private async view(path: string): Promise<void> {
    const { FileViewer } = await import('@capacitor/file-viewer');
    await step('fileOpener.open', path, () => FileViewer.openDocumentFromLocalPath({ path }));
  }

  private keepForDownload(data: string, name: string, format: FileFormat): SavedFile {
    const bytes = Uint8Array.from(atob(data), (sign) => sign.charCodeAt(0));
    const nativeURL = URL.createObjectURL(new Blob([bytes], { type: contentTypes[format] }));
    this.downloads.set(nativeURL, name);
    return { name, nativeURL };
  }

  private async download(href: string, format: FileFormat): Promise<void> {
    const name = this.downloads.get(href) ?? `download.${format}`;
    Object.assign(document.createElement('a'), { href, download: name }).click();
    this.downloads.delete(href);
    setTimeout(() => URL.revokeObjectURL(href), 1000);
  }
}

const pause = () => new Promise<void>((resolve) => setTimeout(resolve, 200));

/** There is no other way to ask: what is not there fails. */
const exists = (path: string, directory: Directory): Promise<boolean> =>
  Filesystem.stat({ path, directory }).then(
    () => true,
    () => false,
  );

async function step<T>(name: string, detail: string, work: () => Promise<T>): Promise<T> {
  try {
    return await work();
  } catch (error) {
    throw errorText(name, error, detail);
  }
}

function errorText(name: string, error: unknown, detail = ''): string {
  const reason = JSON.stringify(error instanceof Error ? error.message : error);
  return ['fileService', name, reason, detail].filter(Boolean).join(' - ').slice(0, maxErrorLength);
}
