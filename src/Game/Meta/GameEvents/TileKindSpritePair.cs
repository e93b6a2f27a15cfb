using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Meta.GameEvents;

/// <summary>The name of the sprite that plain tiles of one colour can wear during an event.</summary>
public readonly record struct TileKindSpritePair(TileKinds TileKind, string Sprite);
