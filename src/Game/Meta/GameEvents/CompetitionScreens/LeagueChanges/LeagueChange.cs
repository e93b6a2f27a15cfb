using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.LeagueChanges;

/// <summary>A change of league as its modal announces it. It outlives the event, which is released after its claim.</summary>
/// <param name="Type">The kind of change.</param>
/// <param name="EventUid">Names the art.</param>
/// <param name="League">The league that is announced: the new one, or the highest for a winner who starts over.</param>
/// <param name="Settings">The event's settings, if it has any.</param>
public sealed record LeagueChange(LeagueChangeMessageType Type, string EventUid, League League, GameEventSettings? Settings)
{
    public bool IsDemotion => Type == LeagueChangeMessageType.Demotion;

    public static LeagueChange Of(LeagueChangeMessageType type, GameEventBase? gameEvent, IGameEventResourceManager resources)
    {
        League played = (gameEvent as CompetitionGameEvent)?.Leaderboard.CurrentLeague ?? League.Golden;
        League target = type switch
        {
            LeagueChangeMessageType.Demotion => played.GetPreviousLeague(),
            LeagueChangeMessageType.Promotion => played.GetNextLeague(),
            _ => League.Fire,
        };
        return new LeagueChange(type, gameEvent?.Uid ?? "", target, resources.GetSettings(gameEvent?.Uid));
    }
}
