/*
 * Sends the card one signal and expects exactly one `animationComplete`, both with an animation
 * and with null, where there is nothing to play.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { CardComponent } from './card.component';

it.each(['card-lock', null])('reports the end of the animation %s', async (cardAnimation) => {
  const signals = new Subject<void>();
  const fixture = TestBed.createComponent(CardComponent);
  fixture.componentRef.setInput('cardAnimation', cardAnimation);
  // Has to be set before the first rendering, because the card subscribes once, in `ngOnInit`.
  fixture.componentRef.setInput('triggerAnimation$', signals);
  const complete = vi.fn();
  fixture.componentInstance.animationComplete.subscribe(complete);
  await fixture.whenStable();

  // A `Subject` does not repeat old values, so the signal must wait until the card has subscribed.
  signals.next();
  await vi.waitFor(() => expect(complete).toHaveBeenCalledOnce());
});
