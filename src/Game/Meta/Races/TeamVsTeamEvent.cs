namespace Tilewind.Meta.Races;

/// <summary>Teams compete for the higher score.</summary>
public abstract class TeamVsTeamEvent : TeamEvent;
