using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Interruptions;

/// <summary>Something that a player does and that pays, takes or stores something.</summary>
/// <param name="Name">Names the errand in reports.</param>
/// <param name="Start">The player and the date.</param>
/// <param name="Walk">Begins on the map. Afterwards everything that is ready for the player is taken.</param>
internal sealed record Errand(string Name, JourneyStart Start, Action<Journey> Walk)
{
    /// <summary>Earns what the errand is about, such as the prize of an event that has ended since.</summary>
    public Action<Journey>? Prepare { get; init; }

    /// <summary>
    /// Before this time the game does not start again, because something is due then, such as a new day; null for at once.
    /// </summary>
    public DateTimeOffset? ReturnsAt { get; init; }

    /// <summary>True also tries it with a disk that takes no save for a while.</summary>
    public bool FillsDisk { get; init; }

    /// <summary>What an interrupted errand may amount to as well, beside all or nothing.</summary>
    public IReadOnlyList<Alternative> Alternatives { get; init; } = [];

    /// <param name="Reason">Why it is meant.</param>
    /// <param name="Walk">Leads to the same result without an interruption.</param>
    /// <param name="Shift">The change of the clock that it comes from; null if any disturbance may lead to it.</param>
    internal sealed record Alternative(string Reason, Action<Journey> Walk, TimeSpan? Shift = null);
}
