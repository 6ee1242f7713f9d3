import type { DeeplinkData } from '../../core/store/deeplink.slice';
import type { EngagementMessage } from '../../device/mo-engage.service';
import type { PushMessageData } from '../../device/push-messaging.service';
import { type DeepLinkFields, generateDeepLinkFeature } from '../deep-links/push-links';

const nothing: DeepLinkFields = {};

export const pushNotificationHelper = {
  /** Where a message of the bank's leads; null for a place that this version does not know. */
  generatePushNotificationDeepLinks({
    messageType,
    data,
    ...flat
  }: PushMessageData): DeeplinkData | null {
    const fields = messageType === 'data' && data ? data : flat;
    return generateDeepLinkFeature(fields as DeepLinkFields);
  },

  /** The same for a campaign. Those delivered by Apple have their fields inside. */
  generatePushNotificationDeepLinksMoe(message: EngagementMessage): DeeplinkData | null {
    const { screenData } = (message['moengage'] ?? {}) as { screenData?: DeepLinkFields };
    const isNested = message['moe_push_service'] === 'apns';
    return generateDeepLinkFeature(
      isNested ? (screenData ?? nothing) : (message as DeepLinkFields),
    );
  },
};

const attributeNames = {
  moe_campaign_id: 'Readable Campaign Id',
  campaign_version_no: 'campaign_version_no',
  moe_campaign_channel: 'Campaign Channel',
  app_id: 'app_id',
  moe_delivery_type: 'Delivery Type',
  cid: 'Campaign Id',
};

/** What the engagement service wants to know of a tapped campaign. */
export function clickAttributes(message: EngagementMessage): Record<string, unknown> {
  const campaign = (message['moengage'] ?? {}) as Record<string, unknown>;
  return Object.fromEntries(
    Object.entries(attributeNames).flatMap(([field, name]) =>
      campaign[field] ? [[name, campaign[field]]] : [],
    ),
  );
}
