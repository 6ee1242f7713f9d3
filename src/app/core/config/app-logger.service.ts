/*
 * Filters console output by a single threshold taken from the environment. The public methods
 * differ only in the level they hand to one shared writer, which prints the text or drops it.
 */
import { Service } from '@angular/core';
import { environment } from './environment';

/**
 * Ordered from quietest to most talkative. The position serves as the rank, so reordering changes
 * what gets printed.
 */
const levels = ['silent', 'error', 'warn', 'info', 'debug'] as const;
export type LogLevel = (typeof levels)[number];

/** Writes to the console what the environment's level lets through. Never log a name, number or token. */
@Service()
export class AppLogger {
  private readonly settings = environment.logging;

  debug(text: string, ...details: unknown[]): void {
    this.write('debug', text, details);
  }

  info(text: string, ...details: unknown[]): void {
    this.write('info', text, details);
  }

  warn(text: string, ...details: unknown[]): void {
    this.write('warn', text, details);
  }

  error(text: string, ...details: unknown[]): void {
    this.write('error', text, details);
  }

  private write(level: Exclude<LogLevel, 'silent'>, text: string, details: unknown[]): void {
    const { level: limit, tag, timestamps } = this.settings;
    // With the limit 'warn' (index 2), 'error' (1) passes and 'info' (3) is dropped; 'silent' (0)
    // lets nothing through.
    if (levels.indexOf(level) <= levels.indexOf(limit)) {
      const time = timestamps ? `${new Date().toISOString()} ` : '';
      console[level](`${time}[${tag}] ${text}`, ...details);
    }
  }
}
