using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Resources;

/// <summary>A colour whose tiles get a timed event's sprite. An empty sprite name only reserves the colour.</summary>
public readonly record struct NormalTileReskin(TileKinds Kind, string Sprite);
