using Tilewind.Formats.Messages.Level;

namespace Tilewind.Match3.Render.Resources;

/// <summary>How litter looks in one skin, whole and in pieces.</summary>
public sealed record LitterRenderVariant(LitterSkin LitterSkin, Sprite? FullSprite, IReadOnlyList<Sprite?> PartsSprites);
