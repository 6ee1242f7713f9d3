/*
 * Follows the colour of the status bar through modals, navigation and a change of theme. It is one
 * test whose steps build on each other, so their order matters.
 */
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { Capacitor } from '@capacitor/core';
import { Subject } from 'rxjs';
import { ModalService } from '../../../core/overlays/modal.service';
import { AppThemeService } from './app-theme.service';
import { StatusBarService } from './status-bar.service';

it('keeps the signs legible on pages and modals, and light on the dark theme', async () => {
  // Faked before the service is created, so that the answer is the same whenever it is asked for.
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
  const modals = new Subject<string>();
  TestBed.configureTestingModule({
    providers: [
      provideRouter([{ path: '**', children: [] }]),
      { provide: ModalService, useValue: { modalDisplayed$: modals } },
    ],
  });
  const statusBar = TestBed.inject(StatusBarService);
  statusBar.initSubscribers();
  // Reads the colour straight after the name is sent, so the service has to react without delay.
  const colourAfter = (name: string) => {
    modals.next(name);
    return statusBar.currentColor();
  };

  expect(statusBar.currentColor()).toBe('dark');
  expect(colourAfter('PaymentSelectorPage')).toBe('light');
  expect(colourAfter('ActionSheetPage')).toBe('light');
  expect(colourAfter('')).toBe('dark');

  await statusBar.setStatusBarColor('light');
  await TestBed.inject(Router).navigateByUrl('/home/tabs/insights');
  expect(statusBar.currentColor()).toBe('light');
  await TestBed.inject(Router).navigateByUrl('/home');
  expect(statusBar.currentColor()).toBe('dark');

  // Works without `initialize`, as `setTheme` needs only the preference. From here on an empty
  // modal name gives light, where it gave dark before.
  TestBed.inject(AppThemeService).setTheme('dark');
  expect(colourAfter('CallUsModal')).toBe('light');
  expect(colourAfter('')).toBe('light');
});
