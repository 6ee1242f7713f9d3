/*
 * Holds the bank's notices in the store, along with how their loading went, and picks the one to
 * show. A dismissal counts twice: the reducer drops the notice from the loaded list, and
 * `selectAnnouncementToShow` skips ids that are stored on the device, so a fresh load does not
 * bring it back.
 */
import {
  createActionGroup,
  createFeature,
  createReducer,
  createSelector,
  emptyProps,
  on,
  props,
} from '@ngrx/store';
import { clientStorageSelectors } from '../../core/storage/client-storage.selectors';
import { StoreFeatureKey } from '../../core/store/store-feature-key';
import type { Announcement } from './announcement';

export const AnnouncementsActions = createActionGroup({
  source: 'Announcements',
  events: {
    GetAnnouncements: emptyProps(),
    GetAnnouncementsSuccess: props<{ announcements: Announcement[] }>(),
    GetAnnouncementsError: props<{ error: string }>(),
    /** It does not come back on this device. The id need not be an announcement's. */
    RemoveAnnouncement: props<{ actionId: string }>(),
    RemoveAnnouncementSuccess: props<{ actionId: string }>(),
    ResetAnnouncements: emptyProps(),
  },
});

/**
 * The list is null until a load succeeds or a dismissal is handled; an empty list means that there
 * is nothing to show.
 */
const initialState = {
  announcements: null as Announcement[] | null,
  announcementsLoading: false,
  announcementsLoaded: false,
  announcementError: null as string | null,
};
type AnnouncementState = typeof initialState;

/**
 * A new request and a failed one both keep the old list, so a notice can stay in view meanwhile.
 * Success replaces the whole state. Removing an id that is not in the list leaves its notices as
 * they are.
 */
export const announcementsSlice = createFeature({
  name: StoreFeatureKey.announcement,
  reducer: createReducer(
    initialState,
    on(AnnouncementsActions.getAnnouncements, (state): AnnouncementState => ({
      ...state,
      announcementsLoading: true,
      announcementsLoaded: false,
      announcementError: null,
    })),
    on(AnnouncementsActions.getAnnouncementsSuccess, (_, { announcements }): AnnouncementState => ({
      announcements,
      announcementsLoading: false,
      announcementsLoaded: true,
      announcementError: null,
    })),
    on(AnnouncementsActions.getAnnouncementsError, (state, { error }): AnnouncementState => ({
      ...state,
      announcementsLoading: false,
      announcementError: error,
    })),
    on(
      AnnouncementsActions.removeAnnouncementSuccess,
      (state, { actionId }): AnnouncementState => ({
        ...state,
        announcements: (state.announcements ?? []).filter(({ alertId }) => alertId !== actionId),
      }),
    ),
    on(AnnouncementsActions.resetAnnouncements, (): AnnouncementState => initialState),
  ),
});

/**
 * True once the request has been answered, well or badly. It falls back to false when a new
 * request clears both values.
 */
export const selectAnnouncementsResponded = createSelector(
  announcementsSlice.selectAnnouncementsLoaded,
  announcementsSlice.selectAnnouncementError,
  (loaded, error) => loaded || !!error,
);

/** One at a time: the first that the customer has not dismissed on this device. */
export const selectAnnouncementToShow = createSelector(
  announcementsSlice.selectAnnouncements,
  clientStorageSelectors.selectDismissedAnnouncementTiles,
  (announcements, dismissed) =>
    announcements?.find(({ alertId }) => !dismissed?.includes(alertId)) ?? null,
);
