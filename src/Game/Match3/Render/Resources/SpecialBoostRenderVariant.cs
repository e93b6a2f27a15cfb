using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Resources;

/// <summary>The sprites of the bomb and the line breaker in one colour.</summary>
public sealed record SpecialBoostRenderVariant(
    TileKinds Kind,
    Sprite? BombSprite,
    Sprite? LineBreakerBodySprite,
    Sprite? LineBreakerFirstArrowSprite,
    Sprite? LineBreakerSecondArrowSprite);
