using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>The chests of an endless treasure. A theme can replace it.</summary>
/// <remarks>
/// A later look replaces an earlier one of the same type. A type without one is logged and gets that of <c>None</c>.
/// </remarks>
public sealed class EndlessTreasureVisualConfig(IReadOnlyList<ChestLook> looks)
{
    public Sprite? GetSprite(VisualType visualType) => Find(visualType, "Missing sprite configuration for ")?.Sprite;

    public RewardViewOverride? GetViewOverride(VisualType visualType) =>
        Find(visualType, "Missing view override configuration for ")?.ViewOverride;

    private ChestLook? Find(VisualType visualType, string error)
    {
        if (looks.LastOrDefault(look => look.VisualType == visualType) is { } found)
            return found;

        EngineLog.Error(error + visualType);
        return looks.LastOrDefault(static look => look.VisualType == VisualType.None);
    }
}
