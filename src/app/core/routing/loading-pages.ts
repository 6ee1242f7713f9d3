const loadingPages = 'ion-router-outlet > :is(page-loading, page-authentication-loading)';

/** Milliseconds: most answers are there by then. */
const patience = 300;
const fade = 150;

/** What was tapped. It stays `inert` below its loading page, where a dialog's styles find it. */
let tapped: HTMLElement | undefined;

function letGo(page = tapped): void {
  page?.style.removeProperty('display');
  page?.style.removeProperty('opacity');
}

/** What was tapped stays in sight, out of reach of a second tap or key, until the loading page shows. */
export function showLoadingPagesLate(): void {
  let late: ReturnType<typeof setTimeout>;
  const onLoadingPage = (event: string, listener: (page: HTMLElement) => void) =>
    document.addEventListener(
      event,
      ({ target }) => {
        if (target instanceof HTMLElement && target.matches(loadingPages)) {
          listener(target);
        }
      },
      true,
    );

  onLoadingPage('ionViewWillEnter', (page) => {
    const others = [...page.parentElement!.children].filter((other) => other !== page);
    tapped = others.find((other): other is HTMLElement =>
      other.matches('.ion-page:not(.ion-page-hidden)'),
    );
    tapped?.style.setProperty('display', 'flex', 'important');
    tapped?.style.setProperty('opacity', '1'); // also while Ionic prepares to show it again
    tapped?.toggleAttribute('inert', true);
    page.style.opacity = '0';
    late = setTimeout(() => {
      page.style.opacity = '';
      page.animate([{ opacity: 0 }, {}], fade);
      setTimeout(letGo, fade, tapped);
    }, patience);
  });
  onLoadingPage('ionViewWillLeave', () => {
    clearTimeout(late);
    tapped?.removeAttribute('inert'); // it may be the next to have the focus
  });
  onLoadingPage('ionViewDidLeave', () => {
    letGo();
    tapped = undefined;
  });
}

/**
 * Which pages move when one takes the other's place: a loading page appears where it is, and what follows one that
 * was seen takes its place.
 */
export function movingPages(
  entering: HTMLElement,
  leaving?: HTMLElement,
): (HTMLElement | undefined)[] {
  const loading = document.querySelector<HTMLElement>(loadingPages);
  if (!loading) {
    return [entering, leaving];
  }
  const isSeen = entering !== loading && loading.style.opacity !== '0';
  if (entering === loading || entering === tapped || isSeen) {
    return [];
  }
  return [entering, leaving === loading ? tapped : leaving];
}
