using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Messages;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Social.TeamScreen;

/// <summary>A yes-or-no question. It hides before it passes the answer on.</summary>
public sealed class DialogScreen : TeamSheet
{
    [Authored]
    private LocalizedTextPro _titleText = null!;

    [Authored]
    private LocalizedTextPro _descriptionText = null!;

    [Authored]
    private LookButton _yesButton = null!;

    [Authored]
    private LookButton _noButton = null!;

    private Action? _yesCallback;

    /// <summary>Sets the four texts by their ids, and what a yes does. It does not open the dialog.</summary>
    public void Setup(string title, string description, string yes, string no, Action yesCallback)
    {
        _titleText.SetTextId(title);
        _descriptionText.SetTextId(description);
        SetupButtons(yes, no, yesCallback);
    }

    /// <summary>Like <see cref="Setup"/>, for a description that the caller has composed.</summary>
    public void SetupRawText(string title, string rawDescription, string yes, string no, Action yesCallback)
    {
        _titleText.SetTextId(title);
        _descriptionText.SetRawText(rawDescription);
        SetupButtons(yes, no, yesCallback);
    }

    /// <summary>Turns the red yes button green until the next setup, for a question by which nobody loses anything.</summary>
    public void MarkAsHarmless() => _yesButton.SetKind(ButtonKind.Primary);

    internal static DialogScreen Build(UiBuilder ui, SceneObject root) =>
        ui.Sheet<DialogScreen>(root, "TEAMS_LEAVE_TITLE", MessageTemplate.PanelSize, (dialog, panel) =>
        {
            dialog._titleText = LookModals.TitleOf(panel);
            MessageTemplate.AddPicture(ui, panel, "team");
            dialog._descriptionText =
                ui.Paragraph(panel, "Description", "", TextStyle.Lead, new(800, 190), new(0, -98)).Localized();
            var size = new Vector2(380, 140);
            dialog._noButton = ui.Button(panel, "No", "TEAMS_LEAVE_DECLINE", size, new(-204, -296), ButtonKind.Secondary);
            dialog._yesButton = ui.Button(panel, "Yes", "TEAMS_LEAVE_CONFIRM", size, new(204, -296), ButtonKind.Danger);
        });

    protected override void OnCreated()
    {
        base.OnCreated();
        _noButton.ReplaceOnClick(Hide);
        _yesButton.ReplaceOnClick(() =>
        {
            Hide();
            _yesCallback?.Invoke();
        });
    }

    private void SetupButtons(string yes, string no, Action yesCallback)
    {
        _yesButton.SetKind(ButtonKind.Danger);
        _yesButton.Label!.Localized().SetTextId(yes);
        _noButton.Label!.Localized().SetTextId(no);
        _yesCallback = yesCallback;
    }
}
