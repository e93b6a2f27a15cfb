namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The effects of a <see cref="WildCardItem"/>.</summary>
public enum WildCardItemFx
{
    TrailFX = 0,
    ShineFX = 1,
    ImpactFX = 2,
    None = 3,
}
