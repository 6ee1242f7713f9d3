/** What a page would show of the mark-up: "Jos&#233; <b>B</b>" gives "José B". */
export function htmlToPlainText(html: string): string {
  const { body } = new DOMParser().parseFromString(html, 'text/html');
  body.querySelectorAll('script, style, template, noscript').forEach((element) => element.remove());
  return body.textContent ?? '';
}

/** For text from people inside mark-up. */
export function plainTextToHtml(text: string): string {
  return text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
