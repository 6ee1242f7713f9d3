import { computed, DestroyRef, Directive, ElementRef, inject, input, Service } from '@angular/core';
import { Store } from '@ngrx/store';
import type { DashboardModules } from '../../../core/model/widgets';
import { ClientStorageActions } from '../../../core/storage/client-storage.actions';
import { clientStorageSelectors } from '../../../core/storage/client-storage.selectors';

/** Milliseconds without a change after which the heights are stored. */
const calm = 500;

/** For the first log-in on a device: how high the parts are for most customers. */
const firstHeights: Partial<Record<DashboardModules, number>> = {
  ToDo: 157,
  Achievements: 205,
  BillPlanner: 201,
  InOut: 289,
  CashFlow: 315,
  SpendingFootprint: 563,
  Graph: 374,
};

/** How high the parts of the home page were the last time, in pixels. */
@Service()
class UsualHeightsService {
  private readonly store = inject(Store);
  private readonly stored = this.store.selectSignal(
    clientStorageSelectors.selectGetUnsecureClientStorageByKey('homeModuleHeights'),
  );
  private changes: Partial<Record<DashboardModules, number>> = {};
  private timer?: ReturnType<typeof setTimeout>;

  heightOf(type: DashboardModules): number | undefined {
    return this.stored()?.[type] ?? firstHeights[type];
  }

  note(type: DashboardModules, height: number): void {
    if (height !== (this.changes[type] ?? this.stored()?.[type])) {
      this.changes[type] = height;
      clearTimeout(this.timer);
      this.timer = setTimeout(() => this.save(), calm);
    }
  }

  private save(): void {
    const homeModuleHeights = { ...this.stored(), ...this.changes };
    this.changes = {};
    this.store.dispatch(
      ClientStorageActions.setClientStorageItems({ payload: { homeModuleHeights } }),
    );
  }
}

/** While a part of the home page loads, its place is as high as it was the last time: nothing below it jumps. */
@Directive({
  selector: '[mbUsualHeight]',
  host: { '[style.height.px]': 'kept()', '[style.overflow-y]': "kept() ? 'clip' : null" },
})
export class UsualHeightDirective {
  private readonly heights = inject(UsualHeightsService);

  readonly mbUsualHeight = input.required<DashboardModules>();
  /** Not required: the first measurement may come before the page is bound, when it opens behind another. */
  readonly isThere = input(false);

  protected readonly kept = computed(() =>
    this.isThere() ? null : this.heights.heightOf(this.mbUsualHeight()),
  );

  constructor() {
    const element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const observer = new ResizeObserver(() => {
      const { height } = element.getBoundingClientRect();
      // Nothing while another page lies over this one.
      if (this.isThere() && height) {
        this.heights.note(this.mbUsualHeight(), height);
      }
    });
    observer.observe(element);
    inject(DestroyRef).onDestroy(() => observer.disconnect());
  }
}
