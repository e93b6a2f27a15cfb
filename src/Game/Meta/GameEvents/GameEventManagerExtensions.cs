using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;

namespace Tilewind.Meta.GameEvents;

public static class GameEventManagerExtensions
{
    /// <summary>Whether an event runs that stands in for the main progression.</summary>
    public static bool IsEndOfContentActive(this IGameEventManager manager) => manager.GetHighestPriorityEvent(
        static gameEvent => gameEvent is
        {
            GameplayType: GameEventGameplayType.EndOfContent,
            Status: GameEventStatus.Active,
        }) is not null;
}
