import { Service } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { Haptics, ImpactStyle, NotificationOptions, NotificationType } from '@capacitor/haptics';

/** Feedback that the hand feels. Each call resolves when it was played, and at once off the phone. */
@Service()
export class HapticsService {
  async vibrate(duration: number): Promise<void> {
    if (duration > 0) {
      await this.onPhone(() => Haptics.vibrate({ duration }));
    }
  }

  light(): Promise<void> {
    return this.onPhone(() => Haptics.impact({ style: ImpactStyle.Light }));
  }

  medium(): Promise<void> {
    return this.onPhone(() => Haptics.impact({ style: ImpactStyle.Medium }));
  }

  heavy(): Promise<void> {
    return this.onPhone(() => Haptics.impact({ style: ImpactStyle.Heavy }));
  }

  notification(options: NotificationOptions): Promise<void> {
    return this.onPhone(() => Haptics.notification(options));
  }

  success(): Promise<void> {
    return this.notification({ type: NotificationType.Success });
  }

  warning(): Promise<void> {
    return this.notification({ type: NotificationType.Warning });
  }

  error(): Promise<void> {
    return this.notification({ type: NotificationType.Error });
  }

  selectionStart(): Promise<void> {
    return this.onPhone(() => Haptics.selectionStart());
  }

  selectionChanged(): Promise<void> {
    return this.onPhone(() => Haptics.selectionChanged());
  }

  selectionEnd(): Promise<void> {
    return this.onPhone(() => Haptics.selectionEnd());
  }

  private async onPhone(play: () => Promise<void>): Promise<void> {
    if (Capacitor.isNativePlatform()) {
      await play();
    }
  }
}
