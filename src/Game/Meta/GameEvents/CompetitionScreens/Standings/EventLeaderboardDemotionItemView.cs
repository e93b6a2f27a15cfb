namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Begins the places that move down a league.</summary>
public sealed class EventLeaderboardDemotionItemView : EventLeaderboardBorderItemView
{
    protected override string? GetTextId(EventLeaderboardCommonViewData commonData) =>
        commonData.IsEventEnded ? null : "N_PLACE_TO_DEMOTE_LOC";
}
