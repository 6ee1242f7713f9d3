/*
 * Checks how pictures, paths and the theme are settled. The first two tables compare plain
 * strings. The theme test replaces `matchMedia`, so that the device's wish is a variable it can
 * turn over, and then walks one service through a default, a saved wish and a change of device.
 * The picture tests share `render`, which hands back the image and a way to make it fail.
 */
import { TestBed } from '@angular/core/testing';
import { BehaviorSubject } from 'rxjs';
import { ThemePreference } from '../../../core/model/widgets';
import { BaseHrefService } from '../assets/base-href.service';
import { getThemedImagePath } from '../assets/image-paths';
import { AppThemeService } from './app-theme.service';
import { ImgComponent } from './img.component';

// The folder and the spelling belong to the key, not to a rule: `circle10` lies at
// `coin/circle-10.svg`. `as const` keeps the keys literal types instead of plain strings.
it.each([
  ['alertDot', 'alert-dot.svg'],
  ['moravel1Logo', 'moravel1-logo.svg'],
  ['accountsAddAccount', 'accounts-icons/ic-add-account.svg'],
  ['accountsBankStGeorgeLogo', 'accounts-icons/banks/st-george-logo.png'],
  ['accountsBankMacquarieAltLogo', 'accounts-icons/banks/macquarie-logo-alt.png'],
  ['circle10', 'coin/circle-10.svg'],
  ['driverLicenceNSW', 'driver-licences/licence-numbers/nsw.png'],
  ['driverCardWA', 'driver-licences/card-numbers/wa.png'],
  ['tinyAquaCardV2', 'cards/tiny-aqua-card-v2.svg'],
  ['moravelLogo', 'moravel-logo-black.svg'],
] as const)('finds the picture of %s in both themes', (key, path) => {
  expect(getThemedImagePath(key, 'light')).toBe(`/assets/images/light/${path}`);
  expect(getThemedImagePath(key, 'dark')).toBe(`/assets/images/dark/${path}`);
});

// The two slashes after `https:` must survive, while a run at the start or in the middle shrinks
// to one.
it.each([
  ['//assets///a.svg', '/assets/a.svg'],
  ['https://example.com//assets/a.svg', 'https://example.com/assets/a.svg'],
])('collapses the slashes of %s', (path, expected) => {
  expect(TestBed.inject(BaseHrefService).stripDoubleSlashes(path)).toBe(expected);
});

describe('theme', () => {
  let dark: boolean;
  let deviceChanged: () => void;

  beforeEach(() => {
    dark = true;
    vi.spyOn(globalThis, 'matchMedia').mockReturnValue({
      // A getter, so that a query object handed out earlier still sees a later change of `dark`.
      get matches() {
        return dark;
      },
      // Keeps the listener of the code under test; calling `deviceChanged` then plays the device's
      // event.
      addEventListener: (_: string, listener: () => void) => (deviceChanged = listener),
    } as never);
  });
  afterEach(() => vi.restoreAllMocks());

  it('follows the device only while the customer asks for it', async () => {
    const saved = new BehaviorSubject<ThemePreference | null>(null);
    const themes = TestBed.inject(AppThemeService);
    // Nothing is saved yet, so the default wins: light, although the device says dark.
    themes.initialize({ defaultThemePreference: 'light', savedThemePreference$: saved });
    expect(themes.currentTheme$.value).toBe('light');

    saved.next('system');
    expect(themes.currentTheme$.value).toBe('dark');
    expect(document.documentElement.getAttribute('app-theme')).toBe('dark');

    dark = false;
    deviceChanged();
    await vi.waitFor(() => expect(themes.currentTheme$.value).toBe('light'));

    // The device still says light here, so a listener that ignored the saved wish would turn the
    // theme. The awaited promise gives a late update time to land before the check.
    saved.next('dark');
    deviceChanged();
    await Promise.resolve();
    expect(themes.currentTheme$.value).toBe('dark');
  });
});

describe('picture', () => {
  function render(inputs: Record<string, unknown>) {
    const fixture = TestBed.createComponent(ImgComponent);
    Object.entries(inputs).forEach(([name, value]) => fixture.componentRef.setInput(name, value));
    fixture.detectChanges();
    // Looks the element up afresh on each call, as a render may replace or remove it.
    const image = () => fixture.nativeElement.querySelector('img') as HTMLImageElement | null;
    const fail = () => {
      image()!.dispatchEvent(new Event('error'));
      fixture.detectChanges();
    };
    return { fixture, image, fail };
  }

  it('falls back once when the picture fails to load, and starts afresh with another', () => {
    const { fixture, image, fail } = render({ image: 'visa', imageFallback: 'lock' });
    fail();
    expect(image()?.getAttribute('src')).toContain('/lock.svg');
    fixture.componentRef.setInput('image', 'target');
    fixture.detectChanges();
    expect(image()?.getAttribute('src')).toContain('/target.svg');
  });

  it('disappears when there is nothing else to show', () => {
    // The fallback is the very picture that failed, so no image may remain.
    const { image, fail } = render({ image: 'visa', imageFallback: 'visa' });
    fail();
    expect(image()).toBeNull();
  });

  it('shows the widest source first and the narrowest as the picture itself', () => {
    // Given out of order on purpose. A browser takes the first source whose media query matches,
    // and at 1200px both would, so 1024px has to precede 768px.
    const responsiveImages = ['1024px', '360px', '768px'].map((breakpoint) => ({
      image: `/${breakpoint}.svg`,
      breakpoint,
      altText: breakpoint,
    }));
    const { fixture, image } = render({ useImageService: false, responsiveImages });
    const sources: HTMLSourceElement[] = [...fixture.nativeElement.querySelectorAll('source')];
    expect(sources.map((source) => source.media)).toEqual([
      '(min-width: 1024px)',
      '(min-width: 768px)',
    ]);
    expect(image()?.alt).toBe('360px');
  });
});
