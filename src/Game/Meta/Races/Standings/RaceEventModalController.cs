namespace Tilewind.Meta.Races.Standings;

/// <summary>The modal of the plain race.</summary>
public sealed class RaceEventModalController : RaceCompetitionModalController;
