namespace Tilewind.Meta.Locks;

/// <summary>What opens a thing; configuration rows hold the names. Of two reasons the lower one is told.</summary>
public enum LockConditionType
{
    Predicate = 0,
    Match3Level = 1,
    Location = 2,
    Building = 3,
    POI = 4,
}
