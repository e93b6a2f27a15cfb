using Tilewind.Ui.Modals;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

public interface ISweepstakesEmailViewPresenter : IModalsViewPresenter
{
    /// <summary>Raised with the text of the input field.</summary>
    event Action<string>? SubmitEmailButtonPressedEvent;

    string EmailConfirmButtonId { get; }

    string EmailRejectButtonId { get; }

    string EmailConfirmTitleId { get; }

    /// <summary>The id of the confirmation text, which takes the address as its argument.</summary>
    string EmailConfirmMessageId { get; }

    /// <param name="bannerTemplate">Null shows no banner.</param>
    void Setup(SceneObject? bannerTemplate, int milestoneNumber, string defaultEmail);

    /// <summary>Shakes the input field.</summary>
    /// <param name="explain">Given the place to point at and the id of the text that says what is wrong.</param>
    void ShowInvalidInput(SweepstakesInvalidInputType invalidInputType, Action<Transform, string> explain);
}
