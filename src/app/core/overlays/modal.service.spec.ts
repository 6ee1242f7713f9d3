/*
 * Opens a small page through the modal service with real Ionic modals, animations off. One test
 * follows data, name, result and focus from the opening click to the close; the other closes one
 * modal in two ways at once.
 */
import { Component, inject, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { ModalService } from './modal.service';
import { MODAL_DATA } from './overlay-components';

@Component({ selector: 'app-test-modal', template: '{{ name() }} {{ data["extra"] }}' })
class TestModal {
  static readonly modalName = 'TestModal';
  /**
   * Declared as an input, so it is filled from the data; "extra" is not, and arrives only through
   * the injected record.
   */
  readonly name = input('');
  protected readonly data = inject(MODAL_DATA);
}

let modalService: ModalService;

beforeEach(() => {
  // Ionic then sets inputs through Angular's setInput, which signal inputs need.
  TestBed.configureTestingModule({
    providers: [provideIonicAngular({ useSetInputAPI: true, animated: false })],
  });
  modalService = TestBed.inject(ModalService);
});

it('hands over its data, announces itself, and gives the result and the focus back', async () => {
  const names: string[] = [];
  modalService.modalDisplayed$.subscribe((name) => names.push(name));
  const opener = document.body.appendChild(document.createElement('button'));
  const results: unknown[] = [];

  // Resolves through the present callback, so the checks below find the modal shown.
  await new Promise<void>((present) => {
    opener.addEventListener('click', (event) => {
      void modalService.show({
        modalComponent: TestModal,
        data: { name: 'Ada', extra: 'not an input' },
        event,
        willDismiss: (result) => results.push(result),
        present,
      });
    });
    opener.click();
  });
  expect(document.querySelector('app-test-modal')?.textContent).toBe('Ada not an input');
  expect(await modalService.isModalOpen()).toBe(true);

  // Twice, as two taps would: the second must not reach the modal below or fail.
  await Promise.all([modalService.dismiss({ buttonClicked: 'apply' }), modalService.dismiss()]);
  // The focus returns in a timeout after the modal has closed, hence the wait.
  await vi.waitFor(() => expect(document.activeElement).toBe(opener));
  expect(results).toEqual([{ buttonClicked: 'apply' }]);
  expect(names).toEqual(['TestModal', '']);
  expect(await modalService.isModalOpen()).toBe(false);
  opener.remove();
});

it('forgets a modal that closes by itself while code closes it', async () => {
  const modal = await modalService.show({ modalComponent: TestModal });
  // The modal joins the stack when it is about to present, which may be after show() has resolved.
  await vi.waitFor(async () => expect(await modalService.isModalOpen()).toBe(true));
  // The first call goes past the service's stack; the second must not put the closing modal back
  // on it when Ionic refuses.
  await Promise.all([modal.dismiss(), modalService.dismiss()]);
  expect(await modalService.isModalOpen()).toBe(false);
});
