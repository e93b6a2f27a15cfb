/*
 * Slides a popup in when InitView is called and out when it is hidden, and passes clicks of its
 * button on as an event.
 */
using Engine.Motion;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Popups;

/// <summary>A popup that slides onto the screen and has one button.</summary>
public class GenericPopupViewPresenter : ViewPresenter, IGenericPopupViewPresenter
{
    private const float ShownHeight = 300;
    private const float HiddenHeight = 2000;
    private const float SlideSeconds = 0.3f;

    [Authored]
    internal UiButton _actionButton = null!;

    public virtual event Action? OnAtionButtonClicked;

    public void InitView()
    {
        Transform.LocalMoveYTo(ShownHeight, SlideSeconds);
        // The event is read at click time, so handlers that subscribe after InitView are called
        // too.
        _actionButton.ReplaceOnClick(() => OnAtionButtonClicked?.Invoke());
    }

    protected override void OnHide() => Transform.LocalMoveYTo(HiddenHeight, SlideSeconds);
}
