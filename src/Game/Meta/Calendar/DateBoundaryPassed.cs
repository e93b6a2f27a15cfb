using Tilewind.App.Messages;

namespace Tilewind.Meta.Calendar;

/// <summary>
/// Sent after a date on which something may begin or end, and after the clock was set. Several dates may have passed since the
/// last message, as after a night of sleep, or none.
/// </summary>
[PooledMessage]
public sealed class DateBoundaryPassed : Message;
