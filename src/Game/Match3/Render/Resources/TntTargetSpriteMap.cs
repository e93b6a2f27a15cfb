using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Resources;

/// <summary>The icon of what a TNT overlay counts.</summary>
public sealed record TntTargetSpriteMap(TntTargetType Target, Sprite? Sprite);
