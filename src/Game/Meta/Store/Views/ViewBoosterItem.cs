using Tilewind.Core.Components;

namespace Tilewind.Meta.Store.Views;

/// <summary>Holds the labels of one booster of a pack.</summary>
public sealed class ViewBoosterItem : QzvComponent
{
    [Authored]
    internal UiText _boosterName = null!;

    [Authored]
    internal UiText _boosterAmount = null!;
}
