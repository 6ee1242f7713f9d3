const settledDistance = 0.001;
/** Seconds; a browser that paused must not hurl the value away. */
const longestStep = 1 / 60;

export interface SpringOptions {
  /** 0 comes to rest at once, 1 never. */
  bounce: number;
  /** Seconds. */
  duration: number;
  /** Per second; the present one when absent. */
  velocity?: number;
}

/** A number that moves like a weight on a spring. `changed` hears of every frame. */
export class SpringValue {
  position = 0;
  velocity = 0;
  private frame = 0;

  constructor(private readonly changed: () => void) {}

  jump(position: number): void {
    this.stop();
    this.position = position;
    this.changed();
  }

  /** An animation that runs gives way, with its place and speed. */
  animateTo(target: number, { bounce, duration, velocity = this.velocity }: SpringOptions): void {
    this.stop();
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) {
      this.jump(target);
      return;
    }
    this.velocity = velocity;
    const frequency = (2 * Math.PI) / duration;
    const damping = 2 * (1 - bounce) * frequency;
    let last = performance.now();
    const step = (now: number) => {
      let left = Math.min((now - last) / 1000, 4 * longestStep);
      last = now;
      while (left > 0) {
        const time = Math.min(left, longestStep / 4);
        const pull = frequency ** 2 * (target - this.position) - damping * this.velocity;
        this.velocity += pull * time;
        this.position += this.velocity * time;
        left -= time;
      }
      const isSettled =
        Math.abs(target - this.position) < settledDistance &&
        Math.abs(this.velocity) < settledDistance * 10;
      if (isSettled) {
        this.velocity = 0;
        this.position = target;
      } else {
        this.frame = requestAnimationFrame(step);
      }
      this.changed();
    };
    this.frame = requestAnimationFrame(step);
  }

  stop(): void {
    cancelAnimationFrame(this.frame);
  }
}
