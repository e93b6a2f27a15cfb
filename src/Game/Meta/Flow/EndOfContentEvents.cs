using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Meta.Flow;

/// <summary>Predicates that select end-of-content events, which offer levels after those of the main map.</summary>
public static class EndOfContentEvents
{
    public static bool IsEndOfContent(GameEventBase gameEvent) => gameEvent.GameplayType == GameEventGameplayType.EndOfContent;

    public static bool IsActive(GameEventBase gameEvent) =>
        IsEndOfContent(gameEvent) && gameEvent.Status == GameEventStatus.Active;

    public static bool IsActiveOrEnded(GameEventBase gameEvent) =>
        IsEndOfContent(gameEvent) && gameEvent.Status is GameEventStatus.Active or GameEventStatus.Ended;
}
