using Tilewind.App.Messages;

namespace Tilewind.Meta.Calendar;

/// <summary>
/// Sent after a date on which something may begin or end, after the clock was set, and when the connection returns after a date
/// that passed without it. Several dates may have passed since the last message, as after a night of sleep, or none. The final
/// standings of a weekly tournament send it too, so that an open map shows them.
/// </summary>
[PooledMessage]
public sealed class DateBoundaryPassed : Message;
