using FBConfig;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>Names the HUD slot of a promotion's button.</summary>
public interface ISlotProvider
{
    /// <summary>A name in the priority lists of <see cref="HudConfig"/>.</summary>
    string SlotUid { get; }
}
