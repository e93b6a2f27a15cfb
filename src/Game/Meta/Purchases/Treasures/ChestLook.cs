using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.Purchases.Treasures;

/// <summary>How the chest of one <see cref="Treasures.VisualType"/> looks.</summary>
/// <param name="VisualType">The chest.</param>
/// <param name="Sprite">Its picture on the card.</param>
/// <param name="ViewOverride">What replaces the gift box of the reward modal.</param>
public sealed record ChestLook(VisualType VisualType, Sprite? Sprite, RewardViewOverride? ViewOverride);
