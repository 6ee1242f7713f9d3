/** Takes away the screen that index.html shows while the app starts. */
export function removeStartScreen(): void {
  const screen = document.getElementById('start-screen');
  screen?.classList.add('gone');
  setTimeout(() => screen?.remove(), 300);
}
