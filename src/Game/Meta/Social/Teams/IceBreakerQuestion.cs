namespace Tilewind.Meta.Social.Teams;

/// <summary>The question of one day in the team chat.</summary>
public sealed record IceBreakerQuestion(string Uid);
