using Engine.Clips;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Currencies;

/// <summary>Holds the parts of a template that shows a change of balance.</summary>
public sealed class BalanceChangingAnimator : QzvComponent
{
    [Authored]
    internal Animator? _animation;

    [Authored]
    internal UICurrencyComponentWithSignedValue? _uiCurrencyComponent;
}
