import {
  createActionGroup,
  createFeature,
  createReducer,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { operation } from '../../core/store/operation';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Contact } from './contact';
import { contactHelpers } from './contact-helpers';

const load = operation({
  loading: 'allContactsLoading',
  done: 'allContactsLoaded',
  error: 'allContactsLoadError',
});
const create = operation({ loading: 'contactCreating', error: 'contactCreatingError' });
const remove = operation({
  loading: 'contactDeleting',
  done: 'contactDeleted',
  error: 'contactDeletingError',
});
const edit = operation({
  loading: 'contactEditing',
  done: 'contactEditingSuccess',
  error: 'contactEditingError',
});

const initialState = {
  contacts: [] as Contact[],
  ...load.idle,
  ...create.idle,
  /** What the last create returned. A security code that the bank wanted first belongs to the create. */
  contactCreated: null as Contact | null,
  ...remove.idle,
  ...edit.idle,
  /** The one that is being renamed. */
  selectedContact: null as Contact | null,
};
type ContactsState = typeof initialState;

const message = props<{ error: string }>;

export const ContactsActions = createActionGroup({
  source: 'Contacts',
  events: {
    GetAllContacts: emptyProps(),
    GetAllContactsSuccess: props<{ contactsList: Contact[] }>(),
    GetAllContactsError: message(),
    /** `afterPayment`: no page waits for it, and a failure is told once the customer is at rest. */
    CreateContact: props<{ contact: Contact; afterPayment?: boolean }>(),
    CreateContactSuccess: props<{ contact: Contact }>(),
    /**
     * With the back end's code, by which pages tell "already exists"; `UserCancelledErrorMessage` when the customer
     * gave no security code. `unsaved` is the name of somebody who was to be saved after a payment.
     */
    CreateContactError: props<{ error: string; unsaved?: string }>(),
    DeleteContact: props<{ contactId: string }>(),
    DeleteContactSuccess: props<{ contactId: string }>(),
    DeleteContactError: message(),
    /** `before`: the copy that was changed. Only the difference is saved. */
    EditContact: props<{ contact: Contact; before: Contact }>(),
    EditContactSuccess: props<{ payload: unknown }>(),
    EditContactError: message(),
    EditContactReset: emptyProps(),
    ResetContactState: emptyProps(),
    ResetCreateContact: emptyProps(),
    /** Without a contact it clears the selection. */
    SelectContact: (contact?: Contact) => ({ contact }),
    /** With the contacts of a payment's reply. */
    SetContacts: props<{ contacts: Contact[] }>(),
  },
});

export const contactsFeature = createFeature({
  name: StoreFeatureKey.contacts,
  reducer: createReducer(
    initialState,

    on(ContactsActions.getAllContacts, (state): ContactsState => ({ ...state, ...load.running })),
    on(ContactsActions.getAllContactsSuccess, (state, { contactsList }): ContactsState => ({
      ...state,
      ...load.succeeded,
      contacts: contactHelpers.toContactList(contactsList),
    })),
    on(ContactsActions.getAllContactsError, (state, { error }): ContactsState => ({
      ...state,
      ...load.failed(error),
    })),
    on(ContactsActions.setContacts, (state, { contacts }): ContactsState => ({
      ...state,
      contacts: contactHelpers.toContactList(contacts),
    })),

    on(ContactsActions.createContact, (state): ContactsState => ({
      ...state,
      ...create.running,
      allContactsLoading: true,
    })),
    on(ContactsActions.createContactSuccess, (state, { contact }): ContactsState => ({
      ...state,
      ...create.idle,
      allContactsLoading: false,
      contactCreated: contact,
    })),
    on(ContactsActions.createContactError, (state, { error }): ContactsState => ({
      ...state,
      ...create.failed(error),
      allContactsLoading: false,
    })),
    on(ContactsActions.resetCreateContact, (state): ContactsState => ({
      ...state,
      ...create.idle,
      contactCreated: null,
    })),

    on(ContactsActions.deleteContact, (state): ContactsState => ({ ...state, ...remove.running })),
    on(ContactsActions.deleteContactSuccess, (state, { contactId }): ContactsState => ({
      ...state,
      ...remove.succeeded,
      contacts: state.contacts.filter((contact) => contact.contactId !== contactId),
    })),
    on(ContactsActions.deleteContactError, (state, { error }): ContactsState => ({
      ...state,
      ...remove.failed(error),
    })),

    on(ContactsActions.editContact, (state): ContactsState => ({ ...state, ...edit.running })),
    on(ContactsActions.editContactSuccess, (state): ContactsState => ({
      ...state,
      ...edit.succeeded,
    })),
    on(ContactsActions.editContactError, (state, { error }): ContactsState => ({
      ...state,
      ...edit.failed(error),
    })),
    on(ContactsActions.editContactReset, (state): ContactsState => ({
      ...state,
      ...edit.idle,
      selectedContact: null,
    })),

    on(ContactsActions.selectContact, (state, { contact }): ContactsState => ({
      ...state,
      selectedContact: contact ?? null,
    })),
    on(ContactsActions.resetContactState, (): ContactsState => initialState),
  ),
});
