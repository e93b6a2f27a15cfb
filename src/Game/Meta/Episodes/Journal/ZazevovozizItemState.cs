namespace Tilewind.Meta.Episodes.Journal;

/// <summary>How far the player is with a scene of the travel journal.</summary>
public enum ZazevovozizItemState
{
    Completed = 0,
    InProgress = 1,
    Locked = 2,
}
