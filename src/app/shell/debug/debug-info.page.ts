/*
 * Lists the app's metadata as names and values. The rows come from the keys of the metadata
 * object, so a field added there appears without a change here.
 */
import { Component, computed, inject } from '@angular/core';
import { AppMetadataService } from '../../core/config/app-metadata.service';
import { PageComponent } from '../../design-system/foundation/page/page.component';

/** What a tester needs to describe a fault: which build runs on which device. */
@Component({
  selector: 'page-debug-info',
  imports: [PageComponent],
  template: `
    <zt-page heading="Debug info">
      <dl>
        @for (fact of facts(); track fact.name) {
          <dt class="font-secondary">{{ fact.name }}</dt>
          <dd>{{ fact.value }}</dd>
        }
      </dl>
    </zt-page>
  `,
  styles: `
    dd {
      margin: 0 0 var(--zt-space-3);
      overflow-wrap: anywhere;
    }
  `,
})
export class DebugInfoPage {
  private readonly appMetadataService = inject(AppMetadataService);

  /**
   * Leaves out empty strings only: `{ a: '', b: false }` still gives a row for `b`. Names are
   * unique within one object, which the template's `track` relies on.
   */
  protected readonly facts = computed(() =>
    Object.entries(this.appMetadataService.metadata)
      .filter(([, value]) => value !== '')
      .map(([name, value]) => ({ name, value })),
  );
}
