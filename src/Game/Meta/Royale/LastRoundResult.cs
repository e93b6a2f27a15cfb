namespace Tilewind.Meta.Royale;

public enum LastRoundResult
{
    /// <summary>No round has ended in this instance, or the last one ran out of time.</summary>
    Unknown = 0,
    Lost = 1,
    Won = 2,
}
