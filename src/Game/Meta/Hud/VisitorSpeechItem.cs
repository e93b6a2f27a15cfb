namespace Tilewind.Meta.Hud;

/// <summary>A visitor's line about one kind of tile.</summary>
/// <param name="TileValue">The index of the tile layer state's bit, taken modulo 64.</param>
/// <param name="LocKey">The text id of the line.</param>
public sealed record VisitorSpeechItem(int TileValue, string LocKey);
