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

    /// <summary>A text that the server does not take goes back into the field. The next one waits there meanwhile.</summary>
    private async Task SendAsync(string text)
    {
        if (_isSending)
            return;

        _isSending = true;
        View!.ClearInput();
        bool isSent = await _conversation.SendAsync(text);
        if (!isSent && !_conversation.Data.IsSignedIn)
        {
            // Asking for the count renews a sign-in that has expired.
            await _helpDeskManager.GetUnreadCountAsync(handler: null);
            isSent = await _conversation.SendAsync(text);
        }

        _isSending = false;
        if (!isSent)
            View.OrNull()?.ReturnText(text);
    }
}
