/*
 * Introduces the connecting of accounts in slides and leads on to the choice of a bank. On
 * creation it stores the page the customer came from, which the widget's page reads much later to
 * label its tracking, so the value has to survive the steps in between. The current slide is held
 * in a signal; its changes pass through show(), which also starts the animation.
 */
import { Component, inject, signal, viewChild } from '@angular/core';
import { Store } from '@ngrx/store';
import { ExternalLink } from '../../../core/content/external-link';
import { ModalService } from '../../../core/overlays/modal.service';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { RouteActions } from '../../../core/store/route.slice';
import { TrackingService } from '../../../device/telemetry/tracking.service';
import { CarouselItemComponent } from '../../../design-system/display/carousel/carousel-item.component';
import { CarouselComponent } from '../../../design-system/display/carousel/carousel.component';
import { FaqPage } from '../../../design-system/display/faq/faq.page';
import { AnimationComponent } from '../../../design-system/foundation/animation/animation.component';
import { LottieAnimationFile } from '../../../design-system/foundation/assets/lottie-animation-file';
import { ButtonComponent } from '../../../design-system/foundation/button/button.component';
import { LinkExternalComponent } from '../../../design-system/foundation/links/link-external.component';
import { LinkComponent } from '../../../design-system/foundation/links/link.component';
import { PageComponent } from '../../../design-system/foundation/page/page.component';
import { ImgComponent } from '../../../design-system/foundation/theme/img.component';
import { connectingFaqs } from './connecting-faqs';

/** What it means to connect an account, and that it is safe. */
@Component({
  selector: 'page-external-bank-onboarding',
  hostDirectives: [HideTabBarDirective],
  imports: [
    AnimationComponent,
    ButtonComponent,
    CarouselComponent,
    CarouselItemComponent,
    ImgComponent,
    LinkComponent,
    LinkExternalComponent,
    PageComponent,
  ],
  templateUrl: './external-bank-onboarding.page.html',
  styleUrl: './external-bank-onboarding.page.scss',
})
export class ExternalBankOnboardingPage {
  private readonly routingService = inject(RoutingService);
  private readonly modalService = inject(ModalService);
  private readonly trackingService = inject(TrackingService);

  protected readonly lock = LottieAnimationFile.LockClose;
  protected readonly terms = ExternalLink.connectingAccountsTerms;
  protected readonly slide = signal(0);
  /**
   * Required, so reading it before the view exists throws. It is read only in show(), which must
   * therefore not be called from the constructor.
   */
  private readonly animation = viewChild.required(AnimationComponent);

  constructor() {
    // Asked for during construction, while the previous page is still the one before the
    // onboarding. Without a previous page the store keeps the value it had.
    const previousPage = this.routingService.getPreviousPage();
    if (previousPage) {
      // Calling inject() here works because the constructor is still running; in a later callback
      // it would throw.
      inject(Store).dispatch(RouteActions.setSourcePageUrl({ payload: previousPage.url }));
    }
  }

  protected show(slide: number): void {
    this.slide.set(slide);
    // Slides count from zero, so 1 is the second one. The animation starts when that slide comes
    // up, not while it is out of sight, and starts again on each return to it.
    if (slide === 1) {
      this.animation().startAnimation();
    }
  }

  protected nextSlide(): void {
    this.track('next');
    // A fixed target, not a step forward: from slide 0 it leads to 1, and called on slide 1 it
    // stays there.
    this.show(1);
  }

  protected learnMore(event: MouseEvent): void {
    this.track('learn more');
    void this.modalService.show({
      modalComponent: FaqPage,
      data: { heading: 'About connecting accounts', faqs: connectingFaqs },
      options: { cssClass: 'full-height-modal' },
      event,
    });
  }

  protected getStarted(): void {
    this.track('get started');
    void this.routingService.navigateForward(PageKey.SelectExternalBanksPage);
  }

  protected close(): void {
    void this.routingService.navigateBackward();
  }

  /**
   * The argument becomes part of the tracked name: 'next' gives 'Connected accounts onboarding
   * next button'. Rewording it changes the name under which the clicks are counted.
   */
  protected track(button: string): void {
    this.trackingService.trackButton(`Connected accounts onboarding ${button} button`);
  }
}
