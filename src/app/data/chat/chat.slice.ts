/*
 * Keeps the chat hash in the store beside the loading and error flags of fetching it. A request
 * leaves a hash already held in place, a success builds the state anew from the payload, and a
 * failure keeps the old hash next to the error. ChatUnavailable has no case in the reducer, so it
 * passes through without changing this state.
 */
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

/** The bank's word to the chat service for who the customer is, for each of its apps. */
export interface ChatHash {
  ios: string;
  android: string;
  userId: string;
}

export const ChatActions = createActionGroup({
  source: 'Chat',
  events: {
    GetChatHash: emptyProps(),
    GetChatHashSuccess: props<{ payload: ChatHash }>(),
    GetChatHashError: props<{ payload: string }>(),
    /** The customer wanted to chat, and cannot. */
    ChatUnavailable: emptyProps(),
    ResetChat: emptyProps(),
  },
});

const load = operation({ loading: 'chatLoading', error: 'chatError' });
/**
 * The flags are spread in so that ChatState, which is inferred from this object, includes them;
 * resetChat returns to it whole.
 */
const initialState = { chat: null as ChatHash | null, ...load.idle };
type ChatState = typeof initialState;

export const chatSlice = createFeature({
  name: StoreFeatureKey.chat,
  reducer: createReducer(
    initialState,
    on(ChatActions.getChatHash, (state): ChatState => ({ ...state, ...load.running })),
    on(ChatActions.getChatHashSuccess, (_, { payload }): ChatState => ({
      chat: payload,
      ...load.succeeded,
    })),
    on(ChatActions.getChatHashError, (state, { payload }): ChatState => ({
      ...state,
      ...load.failed(payload),
    })),
    on(ChatActions.resetChat, (): ChatState => initialState),
  ),
});

export const { selectChat: selectChatHash, selectChatLoading } = chatSlice;
