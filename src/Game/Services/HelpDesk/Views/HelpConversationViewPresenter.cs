using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Services.HelpDesk.Messaging;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Services.HelpDesk.Views;

/// <summary>Shows the messages as bubbles, and a field for the next one.</summary>
public sealed class HelpConversationViewPresenter : ModalsViewPresenter
{
    [Authored]
    internal UiScrollView _list = null!;

    /// <summary>An inactive row whose label is named "Text".</summary>
    [Authored]
    internal SceneObject _ownRowTemplate = null!;

    [Authored]
    internal SceneObject _replyRowTemplate = null!;

    /// <summary>Shown while there is no message.</summary>
    [Authored]
    internal SceneObject _emptyHint = null!;

    [Authored]
    internal UiInputField _input = null!;

    [Authored]
    internal UiButton _sendButton = null!;

    private readonly List<SceneObject> _rows = [];
    private IReadOnlyList<SupportMessage> _messages = [];

    /// <summary>Receives the trimmed text that the player wants to send. It is never empty.</summary>
    public Action<string>? Submitted { get; set; }

    public void ShowMessages(IReadOnlyList<SupportMessage> messages)
    {
        if (messages.SequenceEqual(_messages))
            return;

        _messages = messages;
        _emptyHint.SetActive(messages.Count == 0);
        _rows.ForEach(static row => row.DestroyNow());
        _rows.Clear();
        _rows.AddRange(messages.Select(AddRow));
        StartRoutine(ScrollToNewest());
    }

    /// <summary>Makes room for the next message.</summary>
    public void ClearInput() => _input.Text = "";

    /// <summary>Puts a text that was not sent back into the field, before what the player has written since.</summary>
    public void ReturnText(string text)
    {
        _input.Text = _input.Text.Length == 0 ? text : $"{text} {_input.Text}";
        ReasonTip.Show(_sendButton.Rect, "HELP_NOT_SENT");
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _sendButton.ReplaceOnClick(() => Submit(_input.Text));
        _input.Submitted.Clear();
        _input.Submitted.Add(Submit);
    }

    private void Submit(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            _input.Focus();
        else
            Submitted?.Invoke(text.Trim());
    }

    private SceneObject AddRow(SupportMessage message)
    {
        SceneObject row = Templates.Copy(message.IsReply ? _replyRowTemplate : _ownRowTemplate, _list.Content!, active: true);
        if (!message.IsReply)
            row.Transform.Find("Bubble/Text")!.SceneObject.Get<UiText>()!.Text = message.Text;

        return row;
    }

    /// <summary>New rows have their height only after the next layout.</summary>
    private IEnumerator ScrollToNewest()
    {
        yield return null;
        yield return null;
        _list.VerticalPosition = 0;
    }
}
