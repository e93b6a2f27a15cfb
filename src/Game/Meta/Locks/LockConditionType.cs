namespace Tilewind.Meta.Locks;

/// <summary>
/// The kinds of unlock conditions, named in configuration rows. If two apply, the lower one is shown to the player.
/// </summary>
public enum LockConditionType
{
    Predicate = 0,
    Match3Level = 1,
    Location = 2,
    Building = 3,
    POI = 4,
}
