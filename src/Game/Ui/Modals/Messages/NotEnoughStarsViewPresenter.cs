/*
 * Chooses the title by the reason for showing the modal, and passes clicks on the continue button
 * on as an event.
 */
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Modals.Messages;

public sealed class NotEnoughStarsViewPresenter : ModalsViewPresenter, INotEnoughStarsViewPresenter
{
    private const string NotEnoughStarsKey = "NOT_ENOUGH_STARS";
    private const string EarnStarsKey = "EARN_STARS";

    [Authored]
    internal UiButton _continueButton = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    public event Action? ContinueButtonClicked;

    public void SetupTitle(bool earnState) => _title.SetTextId(earnState ? EarnStarsKey : NotEnoughStarsKey);

    protected override void OnShow()
    {
        base.OnShow();
        // Replacing the handler keeps repeated shows from adding a second one.
        _continueButton.ReplaceOnClick(() => ContinueButtonClicked?.Invoke());
    }
}
