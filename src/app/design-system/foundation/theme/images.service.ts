import { inject, Service } from '@angular/core';
import { distinctUntilChanged, map, Observable } from 'rxjs';
import type { AssetImage } from '../assets/asset-image';
import { BaseHrefService } from '../assets/base-href.service';
import { getThemedImagePath } from '../assets/image-paths';
import { AppThemeService } from './app-theme.service';

/** Where the picture of a key lies in the theme that is applied. */
@Service()
export class ImagesService {
  private readonly themes = inject(AppThemeService);
  private readonly baseHref = inject(BaseHrefService);

  /** Emits again when the theme changes. A key without a picture gives an empty text. */
  getImagePath(key: AssetImage | null | undefined): Observable<string> {
    return this.themes.currentTheme$.pipe(
      distinctUntilChanged(),
      map((theme) => this.buildPath(getThemedImagePath(key, theme))),
    );
  }

  /** Full web addresses stay as they are. */
  buildPath(path: string | null | undefined): string {
    if (!path || path.startsWith('http')) {
      return path || '';
    }
    return this.baseHref.buildPath(path);
  }
}
