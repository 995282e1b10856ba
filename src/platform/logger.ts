type LogData = Record<string, unknown>;

/**
 * The one place to which the app reports noteworthy events and the failures it swallows.
 * It writes nothing: a phone's log is readable by others, and the data may hold personal details.
 */
export const mobileSafeLogger = {
  info(_code: string, _data?: LogData) {},
  warn(_code: string, _data?: LogData) {},
  error(_code: string, _data?: LogData) {},
};
