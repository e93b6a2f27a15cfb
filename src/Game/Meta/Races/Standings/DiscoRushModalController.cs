namespace Tilewind.Meta.Races.Standings;

/// <summary>The modal of the rush race.</summary>
public sealed class DiscoRushModalController : RaceCompetitionModalController;
