namespace Tilewind.Meta.Races.Standings;

/// <summary>The prize of the streak race, which only the first place wins.</summary>
public sealed class FoodCarnivalPrizeWidget : RaceCompetitionPrizeWidget
{
    protected override bool IsPrizeEligible(int placeIndex) => placeIndex == 0;
}
