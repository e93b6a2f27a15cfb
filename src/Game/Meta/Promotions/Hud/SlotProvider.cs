using Tilewind.Core.Components;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>Overrides the slot of the <see cref="PromotionHudView"/> that follows it on the same object.</summary>
public sealed class SlotProvider : QzvComponent, ISlotProvider
{
    [Authored]
    public string SlotUid { get; set; } = "";
}
