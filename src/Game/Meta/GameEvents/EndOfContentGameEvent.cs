using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

/// <summary>Levels for those who have won all others.</summary>
public abstract class EndOfContentGameEvent : SideMapGameEvent
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.EndOfContent;
}
