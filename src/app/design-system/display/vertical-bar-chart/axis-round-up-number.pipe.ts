import { Pipe, PipeTransform } from '@angular/core';

/** A round number at or above the largest value of a chart, for the top of its axis. */
@Pipe({ name: 'axisRoundUpNumber' })
export class AxisRoundUpNumberPipe implements PipeTransform {
  transform(value: number | null | undefined): number {
    const size = Math.abs(value || 0);
    if (size === 0 || Number.isInteger(Math.log10(size))) {
      return size;
    }
    const step = size < 1000 ? 50 : size < 100_000 ? 500 : size < 1_000_000 ? 5000 : 50_000;
    return Math.ceil(size / step) * step;
  }
}
