namespace Tilewind.Meta.Races;

/// <summary>The moments at which an event may show itself.</summary>
public enum EventAutoshowCondition
{
    Normal = 0,
    RoundWon = 1,
    NonJoined = 2,
    Match3 = 3,
}
