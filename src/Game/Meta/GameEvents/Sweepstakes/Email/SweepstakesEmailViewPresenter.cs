/*
 * Shows the e-mail form: it fills in the title, the default address and the banner, raises the
 * typed text on submit, and shakes the field when told that the input was refused. Whether an
 * address is acceptable is decided by the controller, which passes in the reason and the means to
 * show a text. Banner copies are kept between Setup calls and switched on and off instead of being
 * made again.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

public sealed class SweepstakesEmailViewPresenter : ModalsViewPresenter, ISweepstakesEmailViewPresenter
{
    private const string InvalidEmailId = "SWEEPSTAKES_EMAIL_INVALID";
    private const float ShakeSeconds = 0.4f;
    private const float ShakeStrength = 18;

    /// <summary>
    /// None has no entry, so ShowInvalidInput would log an error for it and fall back to the text
    /// for an invalid address.
    /// </summary>
    private static readonly Dictionary<SweepstakesInvalidInputType, string> s_invalidInputIds = new()
    {
        [SweepstakesInvalidInputType.InvalidEmail] = InvalidEmailId,
        [SweepstakesInvalidInputType.NoConnection] = "OFFLINE_CONNECTION_PROBLEM",
        [SweepstakesInvalidInputType.NotStored] = "SWEEPSTAKES_EMAIL_NOT_STORED",
    };

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal UiButton _submitButton = null!;

    [Authored]
    internal UiInputField _emailInputField = null!;

    [Authored]
    internal Transform _bannerParent = null!;

    /// <summary>The title ids by the number of milestones reached. The last one serves all higher numbers.</summary>
    [Authored]
    internal string[] _titleIds = [];

    /// <summary>The banners made so far, by their templates.</summary>
    private readonly Dictionary<SceneObject, SceneObject> _milestoneBanners = [];

    /// <summary>
    /// Set by the last Setup that had a template, and still set after the modal hides. Null until
    /// then.
    /// </summary>
    private SceneObject? _currentBanner;
    private Tween? _doShake;

    public event Action<string>? SubmitEmailButtonPressedEvent;

    public string EmailConfirmButtonId => "SWEEPSTAKES_EMAIL_CONFIRM";

    public string EmailRejectButtonId => "SWEEPSTAKES_EMAIL_REJECT";

    public string EmailConfirmTitleId => "SWEEPSTAKES_EMAIL_CONFIRM_TITLE";

    public string EmailConfirmMessageId => "SWEEPSTAKES_EMAIL_CONFIRM_MESSAGE";

    public void Setup(SceneObject? bannerTemplate, int milestoneNumber, string defaultEmail)
    {
        _emailInputField.Text = defaultEmail;
        // With two ids, milestone 0 takes the first and milestones 1, 2 and up take the second.
        // The array must not be empty, as the index would then be -1.
        _title.SetTextId(_titleIds[Math.Min(milestoneNumber, _titleIds.Length - 1)]);
        if (bannerTemplate is null)
            return;

        // A miss sets _currentBanner to null, so the next line has to assign it. Storing the copy
        // under its template lets a later Setup with the same template reuse it.
        if (!_milestoneBanners.TryGetValue(bannerTemplate, out _currentBanner))
            _currentBanner = _milestoneBanners[bannerTemplate] = Templates.Copy(bannerTemplate, _bannerParent);

        _currentBanner.SetActive(true);
    }

    public void ShowInvalidInput(SweepstakesInvalidInputType invalidInputType, Action<Transform, string> explain)
    {
        // Ends a running shake before the next begins, so that two never move the field at once.
        _doShake?.Finish();
        _doShake = _emailInputField.Transform.ShakePosition(ShakeSeconds, new(ShakeStrength, 0, 0));
        if (!s_invalidInputIds.TryGetValue(invalidInputType, out string? textId))
            QzvDebug.LogError(LogCat.Events, $"No text id is registered for input type {invalidInputType}");

        // The field shakes, but the explanation points at the submit button.
        explain(_submitButton.Transform, textId ?? InvalidEmailId);
    }

    protected override void OnContextInitialized(IContext context) =>
        _submitButton.ReplaceOnClick(() => SubmitEmailButtonPressedEvent?.Invoke(_emailInputField.Text));

    protected override void OnHide()
    {
        // The banner is null if no Setup has had a template.
        _currentBanner.SetActiveSafe(false);
        _doShake?.Finish();
    }
}
