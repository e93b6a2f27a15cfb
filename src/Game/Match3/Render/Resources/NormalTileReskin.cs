using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Resources;

/// <summary>The colour whose tiles look like a timed event's own; an empty picture only reserves the colour.</summary>
public readonly record struct NormalTileReskin(TileKinds Kind, string Sprite);
