using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Services.HelpDesk.Messaging;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.HelpDesk.Views;

/// <summary>
/// Shows the conversation with support and sends the player's messages. Replies count as read while it is open.
/// </summary>
public sealed class HelpConversationController : BaseModalsController<HelpConversationViewPresenter>
{
    private const double RefreshSeconds = 1;

    /// <summary>The texts that are on their way or, while none is, those that came back and with which the field begins.</summary>
    private readonly List<string> _unsentTexts = [];

    private SupportConversation _conversation = null!;
    private IHelpDeskManager _helpDeskManager = null!;
    private Routine? _reading;
    private bool _isSending;

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _conversation = context.Resolve<SupportConversation>();
        _helpDeskManager = context.Resolve<IHelpDeskManager>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        StopFollowing();
        View!.Submitted = text => SendAsync(text).Forget();
        _conversation.Changed += ShowMessages;
        ShowMessages();
        _reading = CoroutineExecutor.StartCoroutine(ReadReplies());
    }

    protected override void OnHide()
    {
        base.OnHide();
        StopFollowing();
    }

    private void StopFollowing()
    {
        _conversation.Changed -= ShowMessages;
        CoroutineExecutor.StopCoroutine(_reading);
    }

    private void ShowMessages() => View.OrNull()?.ShowMessages(_conversation.Data.Messages);

    private IEnumerator ReadReplies()
    {
        while (true)
        {
            if (_conversation.Data is { AwaitsReply: true } or { UnreadCount: > 0 })
            {
                Task refresh = _conversation.RefreshAsync(markAsRead: true);
                yield return Wait.Until(() => refresh.IsCompleted);
            }

            double next = FrameTime.UnscaledNow + RefreshSeconds;
            yield return Wait.Until(() => FrameTime.UnscaledNow >= next);
        }
    }

    /// <summary>
    /// Sends the field's text after those that are on their way. What the server does not take goes back into the field, before
    /// what was typed meanwhile.
    /// </summary>
    private async Task SendAsync(string text)
    {
        View!.ClearInput();
        if (_isSending)
        {
            _unsentTexts.Add(text);
            return;
        }

        _isSending = true;
        SplitOffReturnedTexts(text);
        while (_unsentTexts.Count > 0 && await TrySendAsync(_unsentTexts[0]))
            _unsentTexts.RemoveAt(0);

        _isSending = false;
        if (_unsentTexts.Count > 0)
            View.OrNull()?.ReturnText(JoinUnsentTexts());
    }

    /// <summary>
    /// Lists the texts that came back and what was typed behind them. They leave one by one again, because the server may have
    /// the first, and each has the length of a message. If they were edited, all is one text.
    /// </summary>
    private void SplitOffReturnedTexts(string text)
    {
        string returned = JoinUnsentTexts();
        bool isUnchanged = text == returned || text.StartsWith(returned + " ", StringComparison.Ordinal);
        if (!isUnchanged)
            _unsentTexts.Clear();

        string typed = isUnchanged ? text[returned.Length..].Trim() : text;
        if (typed.Length > 0)
            _unsentTexts.Add(typed);
    }

    private string JoinUnsentTexts() => string.Join(' ', _unsentTexts);

    private async Task<bool> TrySendAsync(string text)
    {
        if (await _conversation.SendAsync(text))
            return true;

        if (_conversation.Data.IsSignedIn)
            return false;

        // Asking for the count renews a sign-in that has expired.
        await _helpDeskManager.GetUnreadCountAsync(handler: null);
        return await _conversation.SendAsync(text);
    }
}
