namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Ends the places that move up a league.</summary>
public sealed class EventLeaderboardPromotionItemView : EventLeaderboardBorderItemView
{
    protected override string GetTextId(EventLeaderboardCommonViewData commonData) =>
        commonData.IsEventEnded && commonData.AmIinPromotionZone() ? EndedLoc : "N_PLACE_TO_PROMOTE_LOC";
}
