using Tilewind.Formats.Messages.Save;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

/// <summary>Levels for those who have won all others.</summary>
public abstract class EndOfContentGameEvent : SideMapGameEvent
{
    public override GameEventGameplayType GameplayType => GameEventGameplayType.EndOfContent;

    public bool IsLaunched => Status is GameEventStatus.Active or GameEventStatus.Ended;

    /// <summary>What the player's place has earned; null if nothing.</summary>
    public virtual IReadOnlyDictionary<string, int>? GetOwnEndReward() => null;

    /// <summary>Moves on to the status that the time and the player's score call for.</summary>
    public virtual void TryProcessState()
    {
    }
}
