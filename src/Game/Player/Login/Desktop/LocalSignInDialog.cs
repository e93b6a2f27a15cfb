/*
 * Puts one question to the player as a task: AskAsync copies the template, fills in the known
 * names and returns a task that the first answer completes. Picking a row, entering a name and
 * cancelling all end in Answer, which destroys the dialog. Each question therefore needs a new
 * copy.
 */
using Tilewind.Ui.Localization;

namespace Tilewind.Player.Login.Desktop;

/// <summary>
/// Asks for the name of a <see cref="LocalAccount"/>. Like a platform's own sheet, it lies above the whole game.
/// </summary>
public sealed class LocalSignInDialog : Component
{
    public const string TemplateName = "LocalSignInDialog";

    private const float DisabledAlpha = 0.35f;

    [Authored]
    internal LocalizedTextPro _title = null!;

    [Authored]
    internal SceneObject _accountList = null!;

    [Authored]
    internal UiButton _accountRow = null!;

    [Authored]
    internal UiInputField _nameField = null!;

    [Authored]
    internal UiButton _createButton = null!;

    [Authored]
    internal UiButton _cancelButton = null!;

    private readonly TaskCompletionSource<string?> _answer = new();

    /// <summary>
    /// Trimmed, so that a name of spaces counts as empty and a stray space does not make a second
    /// account.
    /// </summary>
    private string TypedName => _nameField.Text.Trim();

    /// <summary>Returns the name that the player picked or typed, or null when the player cancels.</summary>
    public static Task<string?> AskAsync(AccountType platform, IEnumerable<string> knownNames)
    {
        LocalSignInDialog dialog = Templates.Copy(Templates.Get(TemplateName)!).Get<LocalSignInDialog>()!;
        dialog.Setup(platform, knownNames);
        return dialog._answer.Task;
    }

    private void Setup(AccountType platform, IEnumerable<string> knownNames)
    {
        _title.FormatSetArgs(platform);
        // Hidden until AddRow adds a name, so a player without accounts sees no empty list.
        _accountList.SetActive(false);
        foreach (string name in knownNames)
            AddRow(name);

        // Run once by hand, because the button must match the field before the first change.
        RefreshCreateButton();
        _nameField.Changed.Add(_ => RefreshCreateButton());
        _nameField.Submitted.Add(_ => AnswerTypedName());
        _createButton.Clicked.Add(AnswerTypedName);
        _cancelButton.Clicked.Add(() => Answer(null));
    }

    private void RefreshCreateButton()
    {
        _createButton.Interactable = TypedName.Length > 0;
        _createButton.SceneObject.Get<UiGroup>()!.Alpha = _createButton.Interactable ? 1 : DisabledAlpha;
    }

    private void AddRow(string name)
    {
        _accountList.SetActive(true);
        UiButton row = Templates.Copy(_accountRow, _accountRow.Transform.Parent, active: true);
        row.SceneObject.GetInChildren<UiText>()!.Text = name;
        row.Clicked.Add(() => Answer(name));
    }

    private void AnswerTypedName()
    {
        // Submitting the field does not go through the create button, so an empty name is refused
        // here too.
        if (TypedName.Length > 0)
            Answer(TypedName);
    }

    private void Answer(string? name)
    {
        SceneObject.Destroy();
        // A second answer is ignored, where SetResult would throw.
        _answer.TrySetResult(name);
    }
}
