/** The strip of story rings above the prices. Being built: it draws nothing yet. */
export function HikayeHalkalari() {
  return null;
}
