/*
 * Renders one page with four uses of the directive against a stubbed flag service, then changes
 * the flags underneath it. The page must look the same before and after.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { expect, it } from 'vitest';
import { FeatureFlagDirective } from './feature-flag.directive';
import { FeatureFlagService } from './feature-flag.service';

@Component({
  imports: [FeatureFlagDirective],
  template: `
    <i *featureFlag="'openBanking'">on</i>
    <i *featureFlag="'payTo'">off</i>
    <i *featureFlag="'payTo'; else instead">off</i>
    <i *featureFlag="'promotion'; defaultValue: true">unknown</i>
    <ng-template #instead><i>instead</i></ng-template>
  `,
})
class TestPage {}

it('shows what its flag says, as it was when the page was made', async () => {
  const flags = signal<Record<string, boolean>>({ openBanking: true, payTo: false });
  // Reads the signal at each call, so a directive that asked again would get the new flags.
  // `promotion` is not in the record and falls to its default.
  const isFeatureEnabled = (key: string, defaultValue: boolean) => flags()[key] ?? defaultValue;
  TestBed.configureTestingModule({
    providers: [{ provide: FeatureFlagService, useValue: { isFeatureEnabled } }],
  });
  const fixture = TestBed.createComponent(TestPage);
  const shown = () =>
    [...(fixture.nativeElement as HTMLElement).querySelectorAll('i')].map((i) => i.textContent);
  await fixture.whenStable();
  // Four uses give three texts, as the `payTo` without an `else` renders nothing.
  expect(shown()).toEqual(['on', 'instead', 'unknown']);

  // Both flags swap, which would turn "on" into nothing and "instead" into "off" if the directive
  // followed them.
  flags.set({ openBanking: false, payTo: true });
  await fixture.whenStable();
  expect(shown()).toEqual(['on', 'instead', 'unknown']);
});
