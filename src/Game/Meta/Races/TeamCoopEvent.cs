namespace Tilewind.Meta.Races;

/// <summary>One team works towards milestones.</summary>
public abstract class TeamCoopEvent : TeamEvent;
