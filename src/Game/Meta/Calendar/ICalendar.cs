namespace Tilewind.Meta.Calendar;

/// <summary>Knows the dates on which something begins or ends, and sends <see cref="DateBoundaryPassed"/> when one has come.</summary>
public interface ICalendar
{
    /// <summary>
    /// False from the moment when a date has passed until it is announced, as after a night with the window minimised. If the
    /// computer slept, the clock has to be set before.
    /// </summary>
    bool IsUpToDate { get; }

    /// <summary>Adds dates of a feature. The midnights and the hour at which timed events change are known already.</summary>
    /// <param name="getDates">
    /// Returns the next ones in Unix seconds. It is asked again after each message, and may also return dates that have passed.
    /// </param>
    void AddDates(Func<IEnumerable<double>> getDates);

    /// <summary>Asks all features for their next dates again. Call it when one of them has changed.</summary>
    void LookAgain();
}
