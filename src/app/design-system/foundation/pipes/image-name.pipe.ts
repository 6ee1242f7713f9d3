import { Pipe, PipeTransform } from '@angular/core';

/** The file of a merchant's logo: "Joe's Corner Store" gives joes-corner-store.png. */
@Pipe({ name: 'imageName' })
export class ImageNamePipe implements PipeTransform {
  transform(name: string | null | undefined): string {
    if (!name) {
      return '';
    }
    const words = name
      .toLowerCase()
      .replace(/[^a-z0-9\s]/g, '')
      .trim()
      .split(/\s+/);
    return `${words.join('-')}.png`;
  }
}
