namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>The colours of a player's row. The background tints the row's card.</summary>
public readonly record struct EventLeaderboardColorStruct(Tint BgColor, Tint NameColor, Tint PlaceColor);
