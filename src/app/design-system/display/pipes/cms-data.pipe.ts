import { inject, Pipe, PipeTransform } from '@angular/core';
import { CmsDataKeys, CmsDataService } from '../../../core/content/cms-data.service';

/** A text that can change without a release. Those with line breaks are mark-up. */
@Pipe({ name: 'cmsDataPipe' })
export class CmsDataPipe implements PipeTransform {
  private readonly cmsDataService = inject(CmsDataService);

  transform(key: CmsDataKeys | null | undefined): string {
    return key ? String(this.cmsDataService.cmsData[key] ?? '') : '';
  }
}
