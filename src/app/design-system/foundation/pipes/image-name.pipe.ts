import { Pipe, PipeTransform } from '@angular/core';
import { stringHelpers } from '../../../core/helpers/string-helpers';

/** The file of a merchant's logo: "Joe's Corner Store" gives joes-corner-store.png. */
@Pipe({ name: 'imageName' })
export class ImageNamePipe implements PipeTransform {
  transform(name: string | null | undefined): string {
    return name ? stringHelpers.toImageName(name) : '';
  }
}
