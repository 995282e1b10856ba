/* Runs in a page that is being measured: presses the first button as soon as nothing covers it. */
(function look() {
  const button = document.querySelector('[role="button"], button');
  const box = button?.getBoundingClientRect();
  const onTop = box && document.elementFromPoint(box.x + box.width / 2, box.y + box.height / 2);
  if (!button?.contains(onTop ?? null)) return requestAnimationFrame(look);
  button.click();
  // The next frame shows the answer.
  requestAnimationFrame(() => (window.answeredAfter = performance.now()));
})();
