/*
 * Runs a contact form with two states, the form itself and its confirmation. Setup comes first: it
 * wires both buttons to the caller's callbacks, picks the state and the texts, and prefills the
 * form from the profile. Submit checks the e-mail address, and either keeps the form open with
 * warnings or switches to the confirmation and reports the input. Show and Hide toggle the whole
 * object and leave the state alone, while OnFrame passes the keyboard's visibility to the
 * animator.
 */
using Engine.Clips;
using Engine.Devices;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Text;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>A panel that asks for an e-mail address and a phone number, and then confirms them. No event opens it.</summary>
public sealed class CompetitionEventLotteryInfo : QzvComponent
{
    /// <summary>
    /// Both bounds are inclusive and count digits, not characters. "+1 (555) 010-0199" has 11
    /// digits and passes, while the same number without its leading 1 has 10 and fails.
    /// </summary>
    private const int FewestPhoneDigits = 11;
    private const int MostPhoneDigits = 21;

    [Authored]
    internal SceneObject _nonSubmitHolder = null!;

    [Authored]
    internal SceneObject _submitHolder = null!;

    [Authored]
    internal LocalizedTextPro _nonSubmitTitle = null!;

    [Authored]
    internal LocalizedTextPro _submitButtonTitle = null!;

    [Authored]
    internal LocalizedTextPro _submittedTitle = null!;

    [Authored]
    internal LocalizedTextPro _submittedSubtitle = null!;

    [Authored]
    internal LocalizedTextPro _submittedDescription = null!;

    [Authored]
    internal UiButton _submitButton = null!;

    [Authored]
    internal UiButton _backButton = null!;

    [Authored]
    internal UiInputField _emailInput = null!;

    [Authored]
    internal UiInputField _phoneInput = null!;

    /// <summary>
    /// Nullable like the holders below. ContactInfoTemplate fills this one but leaves the next
    /// three unset, so code here must allow for null.
    /// </summary>
    [Authored]
    internal SceneObject? _invalidEmailHolder;

    [Authored]
    internal SceneObject? _invalidPhoneHolder;

    [Authored]
    internal SceneObject? _incorrectDataWarningHolder;

    [Authored]
    internal SceneObject? _lotteryHolder;

    /// <summary>Makes room for the on-screen keyboard.</summary>
    [Authored]
    internal Animator? _keyboardAnimator;

    public enum State
    {
        NonSubmit,
        Submitted,
    }

    public static bool IsEmailValid(string? email) => RegexUtilities.IsValidEmail(email);

    /// <summary>A missing number is valid, because it is optional.</summary>
    public static bool IsPhoneNumberValid(string? number) =>
        string.IsNullOrEmpty(number) || number.Count(char.IsAsciiDigit) is >= FewestPhoneDigits and <= MostPhoneDigits;

    /// <param name="isSubmitted">True opens on the confirmation.</param>
    /// <param name="endTime">The date of the draw.</param>
    /// <param name="profile">Prefills the fields.</param>
    /// <param name="type">Chooses the texts.</param>
    /// <param name="onSubmittedCallback">Gets the valid address, and the phone number as it was typed.</param>
    /// <param name="backButtonCallback">Runs when the player leaves.</param>
    public void Setup(
        bool isSubmitted,
        DateTime endTime,
        Profile profile,
        ContactInfoType type,
        Action<string, string>? onSubmittedCallback,
        Action? backButtonCallback)
    {
        // The callbacks live in these click handlers, not in fields, so another Setup brings its
        // own pair.
        _submitButton.ReplaceOnClick(() => Submit(onSubmittedCallback));
        _backButton.ReplaceOnClick(() => backButtonCallback?.Invoke());
        _lotteryHolder.SetActiveSafe(false);
        _incorrectDataWarningHolder.SetActiveSafe(false);
        SetState(isSubmitted ? State.Submitted : State.NonSubmit);
        RefreshText(type, endTime);
        // The confirmation shows no input fields, so there is nothing to prefill.
        if (isSubmitted)
            return;

        // An address the player provided wins over the profile's other one. If both are missing,
        // the field keeps its text.
        if ((string.IsNullOrEmpty(profile.ProvidedEmail) ? profile.Email : profile.ProvidedEmail) is { Length: > 0 } email)
            _emailInput.Text = email;

        if (profile.PhoneNumber is { Length: > 0 } phoneNumber)
            _phoneInput.Text = phoneNumber;
    }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>
    /// Holding K counts as a visible keyboard too. "Visible" has to match the clip name in
    /// ContactInfoTemplate.
    /// </summary>
    protected override void OnFrame() =>
        _keyboardAnimator?.SetSwitch("Visible", ScreenKeyboard.Current?.IsVisible == true || Keyboard.IsHeld(Key.K));

    /// <summary>
    /// The two comparisons exclude each other, so the form and the confirmation are never active
    /// together.
    /// </summary>
    private void SetState(State state)
    {
        _submitHolder.SetActive(state == State.Submitted);
        _nonSubmitHolder.SetActive(state == State.NonSubmit);
    }

    private void RefreshText(ContactInfoType type, DateTime endTime)
    {
        // Any type other than Lottery gets the rewards texts, for example REWARDS_SUBMITTED_DESC.
        string prefix = type == ContactInfoType.Lottery ? "LOTTERY" : "REWARDS";
        _nonSubmitTitle.SetTextId($"{prefix}_NONSUBMIT_TITLE");
        _submitButtonTitle.SetTextId($"{prefix}_SUBMIT_BUTTON");
        _submittedTitle.SetTextId($"{prefix}_SUBMITTED_TITLE");
        _submittedSubtitle.SetTextId($"{prefix}_SUBMITTED_TITLE2");
        // Only the lottery text takes an argument, the date without its time, written in the
        // current culture's short format.
        _submittedDescription.SetTextId(
            $"{prefix}_SUBMITTED_DESC", type == ContactInfoType.Lottery ? [endTime.Date.ToShortDateString()] : null);
    }

    private void Submit(Action<string, string>? onSubmitted)
    {
        // The result drives both warnings, so a corrected address also clears those of the
        // previous attempt.
        bool isValid = IsEmailValid(_emailInput.Text);
        _invalidEmailHolder.SetActiveSafe(!isValid);
        _invalidPhoneHolder.SetActiveSafe(false);
        _incorrectDataWarningHolder.SetActiveSafe(!isValid);
        if (!isValid)
        {
            // Puts the player back into the field that failed.
            _emailInput.Focus();
            return;
        }

        // Switches before the callback runs, so whatever the callback changes on the panel is not
        // overwritten here.
        SetState(State.Submitted);
        onSubmitted?.Invoke(_emailInput.Text, _phoneInput.Text);
    }
}
