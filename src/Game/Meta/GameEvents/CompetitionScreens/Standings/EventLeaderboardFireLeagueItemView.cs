namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Ends the winning places of the highest league.</summary>
public sealed class EventLeaderboardFireLeagueItemView : EventLeaderboardBorderItemView
{
    protected override string GetTextId(EventLeaderboardCommonViewData commonData) =>
        commonData.IsEventEnded ? EndedLoc : "N_PLACE_TO_BEAT_FIRE_LOC";
}
