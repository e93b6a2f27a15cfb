namespace Tilewind.Meta.Races.Standings;

/// <summary>A prize of the plain race, in which every place with a widget can win.</summary>
public sealed class RaceEventPrizeWidget : RaceCompetitionPrizeWidget
{
    protected override bool IsPrizeEligible(int placeIndex) => true;
}
