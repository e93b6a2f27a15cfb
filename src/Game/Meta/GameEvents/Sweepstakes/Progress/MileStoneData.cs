namespace Tilewind.Meta.GameEvents.Sweepstakes.Progress;

/// <summary>What the sweepstakes' screens show of one milestone. A sprite is null if it could not be loaded.</summary>
/// <param name="PrizeSprite">The milestone's own icon.</param>
/// <param name="Sprite">The picture of its reward.</param>
public readonly record struct MileStoneData(Sprite? PrizeSprite, Sprite? Sprite, int Goal);
