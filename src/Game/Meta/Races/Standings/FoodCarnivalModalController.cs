namespace Tilewind.Meta.Races.Standings;

/// <summary>The modal of the streak race.</summary>
public sealed class FoodCarnivalModalController : RaceCompetitionModalController;
