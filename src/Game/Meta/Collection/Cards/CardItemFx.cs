namespace Tilewind.Meta.Collection.Cards;

/// <summary>The effects of a <see cref="CardRewardItem"/>.</summary>
public enum CardItemFx
{
    ShineFX = 0,
    ImpactFX = 1,
    DestroyFX = 2,
}
