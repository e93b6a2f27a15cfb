using Tilewind.Core.Components;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Holds the template and the tuning of currency drops.</summary>
public sealed class DroppableAnimator : QzvComponent
{
    [Authored]
    internal int _minAdjustableCount = 1;

    [Authored]
    internal int _maxAdjustableCount = 12;

    /// <summary>The flight time that is added for each droppable, in seconds.</summary>
    [Authored]
    internal float _extraFlyTimePerDroppable = 0.05f;

    [Authored]
    internal CurrencyFlyingAnimationSettings _animationPresetImmediateWithoutSpread = new();

    [Authored]
    internal Transform _centerPosition = null!;

    [Authored]
    internal SceneObject _baseCurrencyPrefab = null!;

    [Authored]
    internal int _prepOffsetMult = 1;

    public void Init() => _baseCurrencyPrefab.SetActive(false);
}
