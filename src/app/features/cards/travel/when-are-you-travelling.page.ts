/*
 * Asks for the departure and return dates, or lets the customer say that the return is unknown,
 * and stores the answer for the later steps. The fields share one form group; the rules that
 * depend on today or on the other date are added once the fields have rendered. Ticking the
 * checkbox disables and clears the return date, and changing the departure checks the return
 * again. Moving on writes both dates to the store and opens the contact details.
 */
import {
  afterNextRender,
  Component,
  computed,
  DestroyRef,
  effect,
  inject,
  untracked,
  viewChild,
} from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormGroup } from '@angular/forms';
import { PageKey } from '../../../core/routing/page-key';
import { RoutingService } from '../../../core/routing/routing.service';
import { HideTabBarDirective } from '../../../core/store/hide-tab-bar.directive';
import { TravelNotificationStore } from '../../../data/travel-notifications/travel-notification.store';
import { CheckboxComponent } from '../../../design-system/display/checkbox/checkbox.component';
import { ActionPageComponent } from '../../../design-system/foundation/action-page/action-page.component';
import { DateInputComponent } from '../../../design-system/inputs/date-inputs/date-input.component';
import {
  afterDepartureDateValidator,
  departureDateMoreThanYearValidator,
  moreThanFiveYearsValidator,
} from './travel-dates';

/**
 * The shape of the group's value once the fields have joined it. It is read as Partial, because a
 * control may not be there yet and Angular leaves disabled controls out of the value.
 */
interface TravelDates {
  departureDate: string;
  returnDate: string | null;
  noReturnDate: boolean;
}

/** From when to when the card will be used abroad. */
@Component({
  selector: 'page-when-are-you-travelling',
  hostDirectives: [HideTabBarDirective],
  imports: [ActionPageComponent, CheckboxComponent, DateInputComponent],
  template: `
    <zt-action-page
      heading="When are you travelling?"
      [controlGroup]="travelDatesFormGroup"
      (action)="next()"
    >
      <p>Select your expected date of departure and return for your entire trip.</p>
      <zt-date-input
        #departure
        id="departureDate"
        label="Departure date"
        [additionalErrorMessages]="errorTexts"
        [controlGroup]="travelDatesFormGroup"
      />
      <zt-date-input
        #return
        id="returnDate"
        label="Return date"
        [required]="!noReturnDate()"
        [disabled]="noReturnDate()"
        [additionalErrorMessages]="errorTexts"
        [controlGroup]="travelDatesFormGroup"
      />
      <zt-checkbox
        id="noReturnDate"
        label="I'm not sure when I'll be back"
        [required]="false"
        [controlGroup]="travelDatesFormGroup"
      />
    </zt-action-page>
  `,
  styles: `
    zt-date-input,
    zt-checkbox {
      display: block;
      margin-top: var(--zt-space-6);
    }
  `,
})
export class WhenAreYouTravellingPage {
  private readonly routingService = inject(RoutingService);
  private readonly travelNotificationStore = inject(TravelNotificationStore);

  protected readonly errorTexts = {
    invalidDay: 'Day can only be a number between 1 - 31',
    invalidFormat: 'Enter in the date format DD/MM/YYYY',
    invalidMonth: 'Month can only be a number between 1 - 12',
  };
  /**
   * Starts empty; the inputs in the template receive the group and fill it.
   */
  protected readonly travelDatesFormGroup = new FormGroup({});
  private readonly departure = viewChild.required<DateInputComponent>('departure');
  private readonly return = viewChild.required<DateInputComponent>('return');

  /**
   * Undefined until the form first changes, which the computed below reads as "not ticked".
   */
  private readonly answers = toSignal<Partial<TravelDates>>(this.travelDatesFormGroup.valueChanges);
  protected readonly noReturnDate = computed(() => !!this.answers()?.noReturnDate);

  constructor() {
    const destroyRef = inject(DestroyRef);
    // The required view children can't be read in the constructor, as the view doesn't exist yet.
    // After the first render both fields and their controls are there.
    afterNextRender(() => {
      const departure = this.departure().control()!;
      const back = this.return().control()!;
      this.departure().addValidator(
        'departureDateMoreThanYear',
        departureDateMoreThanYearValidator,
        'Departure date must be within 1 year',
      );
      // The rule gets the departure control and not its value, so each check compares with the
      // date that is entered at that moment.
      this.return().addValidators(
        [
          'afterDepartureDate',
          afterDepartureDateValidator(departure),
          'Return date must be after departure date',
        ],
        ['moreThanFiveYears', moreThanFiveYearsValidator, "Return date can't be over 5 years"],
      );
      // Angular checks only the changed control and its parents, not its siblings. With a return
      // on 5 April, moving the departure from 1 to 10 April would leave the return marked as valid
      // without this.
      departure.valueChanges
        .pipe(takeUntilDestroyed(destroyRef))
        .subscribe(() => back.updateValueAndValidity());
    });
    // Clears the return date when the box is ticked. Unticking doesn't bring the old date back.
    // The write is untracked, so the effect depends on the checkbox alone and not on signals read
    // on the way to the control.
    effect(() => {
      if (this.noReturnDate()) {
        untracked(() => this.return().control()?.setValue(null));
      }
    });
  }

  /**
   * An empty text, and a return date missing because its field is disabled, are both stored as
   * null. That also overwrites a return date stored on an earlier visit.
   */
  protected next(): void {
    const { departureDate, returnDate } = this.travelDatesFormGroup.value as Partial<TravelDates>;
    this.travelNotificationStore.updateTravelDates({
      departureDate: departureDate || null,
      returnDate: returnDate || null,
    });
    void this.routingService.navigateForward(PageKey.TravelNotificationOverseasContactDetailsPages);
  }
}
