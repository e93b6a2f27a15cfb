using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Buttons;

/// <summary>Hands the edges of a touch band to the <see cref="TouchableExtention"/> of a row, if it has one.</summary>
public sealed class SetTouchableAnchors : QzvComponent
{
    [Authored]
    internal TouchableExtention? _touchableExtension;

    public void SetAnchors(float top, float bottom) => _touchableExtension.OrNull()?.SetAnchors(top, bottom);
}
